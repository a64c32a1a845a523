import type { ScreenProps } from '../../core/navigation/MainRoutes';
import type { PrintKind } from '../../core/print/printKind';
import { PrintScreen } from '../../core/print/PrintScreen';
import { colors } from '../../core/theme';
import { api } from '../../gateway/api';

const ADVANCE: PrintKind = {
  fetch: (id) => api.getAdvancePrint(id),
  onlyA4: true,
  filePrefix: 'advance-',
  documentTitle: 'finance.printShareTitle',
  title: 'finance.printPreviewTitle',
  lead: 'finance.printPreviewLead',
  leave: 'missionDetail.close',
  accent: colors.systemOrange,
};

export function FinancePrintScreen({ route }: ScreenProps<'FinancePrint'>) {
  return <PrintScreen kind={ADVANCE} id={route.params.advanceId} />;
}
