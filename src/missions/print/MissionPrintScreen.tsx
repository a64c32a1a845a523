/*
 * Shows one mission for printing by giving the shared `PrintScreen` a way to fetch it, its texts
 * and the id from the route.
 */
import type { ScreenProps } from '../../core/navigation/MainRoutes';
import type { PrintKind } from '../../core/print/printKind';
import { PrintScreen } from '../../core/print/PrintScreen';
import { colors } from '../../core/theme';
import { api } from '../../gateway/api';

/**
 * Built once outside the component, so every render passes the same object.
 */
const MISSION: PrintKind = {
  fetch: (id, paper) => api.getMissionPrint(id, paper),
  filePrefix: 'mission-',
  documentTitle: 'missionDetail.printShareTitle',
  title: 'missionDetail.printPreviewTitle',
  lead: 'missionDetail.printPreviewLead',
  leave: 'missionDetail.close',
  accent: colors.systemOrange,
};

export function MissionPrintScreen({ route }: ScreenProps<'MissionPrint'>) {
  return <PrintScreen kind={MISSION} id={route.params?.missionId} />;
}
