import { i18n } from '../../core/i18n';
import { failureText } from '../../core/failureText';
import type { useSend } from '../../core/useSend';
import { api } from '../../gateway/api';
import { currentSession } from '../../gateway/currentSession';
import { showAlert } from '../../platform/alert';
import { documentShare } from '../../platform/documentShare';
import { saveToDownloads } from '../../platform/downloads';

const WORKBOOK_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

/** Saves the mission's rides as a spreadsheet and offers it to other apps; `send` is the screen's. */
export async function downloadTravelExpenseExcel(
  missionId: string,
  send: ReturnType<typeof useSend>['send'],
): Promise<void> {
  await send(() => saveAndShare(missionId), {
    done: (shared) => (shared ? i18n.t('missionDetail.travelExpenseExcelSaved') : ''),
    failed: (failure) => {
      const message = failureText(failure, i18n.t('missionDetail.travelExpenseExcelError'));
      showAlert(i18n.t('common.error'), message, [{ text: i18n.t('common.ok') }]);
      return '';
    },
  });
}

/** False when there is nothing to tell: whoever left the share sheet knows where they stand. */
async function saveAndShare(missionId: string): Promise<boolean> {
  const session = currentSession();
  const { path: uri, filename } = await api.downloadMissionTravelExpenseXlsx(missionId);
  // The next employee on this phone has no business with it.
  if (!session.stillMine()) return false;
  const name = await saveToDownloads({
    uri,
    name: filename,
    folder: 'Velm',
    type: WORKBOOK_TYPE,
  });
  return (await documentShare().shareFile?.(uri, WORKBOOK_TYPE, name)) ?? true;
}
