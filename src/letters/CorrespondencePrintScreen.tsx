import type { ScreenProps } from '../core/navigation/MainRoutes';
import type { PrintKind } from '../core/print/printKind';
import { PrintScreen } from '../core/print/PrintScreen';
import { colors } from '../core/theme';
import { api } from '../gateway/api';

const LETTER: PrintKind = {
  fetch: (id, paper) => api.getCorrespondenceLetterPrint(id, paper),
  filePrefix: 'letter-',
  documentTitle: 'correspondence.printShareTitle',
  title: 'correspondence.printPreviewTitle',
  lead: 'correspondence.printPreviewLead',
  leave: 'correspondence.back',
  accent: colors.systemTeal,
};

export function CorrespondencePrintScreen({ route }: ScreenProps<'CorrespondencePrint'>) {
  return <PrintScreen kind={LETTER} id={route.params.letterId} />;
}
