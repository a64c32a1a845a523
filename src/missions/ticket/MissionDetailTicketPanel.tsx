/*
 * Shows a mission's ticket as a card with a closed mark, a message count and a button into the
 * chat. The parent owns the loading and the navigation and passes both in. Only the count sits
 * inside LoadedPart; the button stands outside it, so the chat can be opened whatever the load
 * status, and for a closed ticket too.
 */
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard, FPill } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { LoadStatus } from '../../core/useLoad';
import type { MissionTicketRecord } from '../../gateway/endpoints/missions';

interface MissionDetailTicketPanelProps {
  /**
   * Null is an allowed result of the load and means there is no ticket, which is why reads of the
   * ticket are optional-chained.
   */
  loaded: LoadStatus<MissionTicketRecord | null>;
  onOpenTicket: () => void;
}

/** The way from a mission to its conversation with the administration. */
export function MissionDetailTicketPanel({ loaded, onOpenTicket }: MissionDetailTicketPanelProps) {
  const { t } = useTranslation();
  return (
    <FCard style={{ gap: spacing.sm }}>
      <Row style={{ gap: spacing.xs }}>
        <AppText accessibilityRole="header" style={[typography.headline, { flex: 1 }]}>
          {t('missionDetail.ticketTitle')}
        </AppText>
        {loaded.data?.status === 'closed' ? (
          <FPill label={t('missionDetail.ticketClosed')} color={colors.tertiaryLabel} />
        ) : null}
      </Row>
      <LoadedPart loaded={loaded} accent={colors.systemBlue}>
        {(ticket) => {
          // A null ticket counts as zero messages and gets the 'no messages yet' text, the same as
          // an empty one.
          const count = listOf(ticket?.messages).length;
          return (
            <AppText style={[typography.subhead, { color: colors.secondaryLabel }]}>
              {count > 0
                ? t('missionDetail.ticketMessageCount', { count })
                : t('missionDetail.noMessagesYet')}
            </AppText>
          );
        }}
      </LoadedPart>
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
