import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { MissionTicketRecord } from '../../gateway/endpoints/missions';

interface MissionDetailTicketPanelProps {
  ticket: MissionTicketRecord | null | undefined;
  onOpenTicket: () => void;
}

/** The way from a mission to its conversation with the administration. */
export function MissionDetailTicketPanel({ ticket, onOpenTicket }: MissionDetailTicketPanelProps) {
  const { t } = useTranslation();
  const count = ticket?.messages?.length ?? 0;
  return (
    <FCard style={{ gap: spacing.sm }}>
      <Row style={{ gap: spacing.xs }}>
        <AppText accessibilityRole="header" style={[typography.headline, { flex: 1 }]}>
          {t('missionDetail.ticketTitle')}
        </AppText>
        {ticket?.status === 'closed' ? (
          <FPill label={t('missionDetail.ticketClosed')} color={colors.tertiaryLabel} />
        ) : null}
      </Row>
      <AppText style={[typography.subhead, { color: colors.secondaryLabel }]}>
        {count > 0
          ? t('missionDetail.ticketMessageCount', { count })
          : t('missionDetail.noMessagesYet')}
      </AppText>
      <Button
        kind="tinted"
        accent={colors.systemBlue}
        icon="chatbubbles-outline"
        label={t('missionDetail.enterTicketChat')}
        onPress={onOpenTicket}
      />
    </FCard>
  );
}
