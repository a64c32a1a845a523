import { FPill } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import type { LegalRequestStatus } from '../../gateway/endpoints/legal';
import { legalStatusColor } from './status';

export function StatusPill({ status = '' as LegalRequestStatus }: { status?: LegalRequestStatus }) {
  const { i18n } = useTranslation();
  return (
    <FPill label={i18n.tValue('legal.status.', status, status)} color={legalStatusColor(status)} />
  );
}
