/*
 * Draws one mission as a card that opens its details. The values are worked out first and used
 * twice, for the visible lines and for the label of the whole card. Colours come from the shared
 * looks: the status colours the pill and the card's edge, the role colours its own line. Details
 * that are missing either leave out their line or show a dash.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FPill } from '../../core/cards';
import { formatDateJalali } from '../../core/dates';
import { useNavigationDirection } from '../../core/direction';
import { useTranslation } from '../../core/i18n';
import { useMainNavigation } from '../../core/navigation/MainRoutes';
import { ownWords } from '../../core/ownWords';
import { PressCard } from '../../core/PressCard';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { MissionRecord } from '../../gateway/endpoints/missions';
import { Icon } from '../../platform/Icon';
import type { PendingRole } from './bucketRows';
import { ROLE_LOOKS, statusLook } from './looks';

const NOTHING = '—';

interface MissionCardProps {
  mission: MissionRecord;
  /** As whom the user has to act on it. */
  role?: PendingRole;
}

/**
 * Memoised, so a card is drawn again only when its mission object or role changes, or a hook
 * inside it does. A mission changed in place would not show.
 */
export const MissionCard = memo(function MissionCard({ mission, role }: MissionCardProps) {
  const { t } = useTranslation();
  const { isRtl, navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  const { _id: missionId = '', missionNumber, reason, isCcForMe } = mission;
  // Never empty: a missing status gets the draft look.
  const [statusKey, color] = statusLook(mission.status);
  const status = t(statusKey);
  // The subject comes first, then the city, then the dash. An empty subject counts as missing.
  const title = ownWords(mission.subject || mission.city || NOTHING);
  const creator = creatorNameOf(mission);
  // Each day is formatted by itself, so a mission without an end shows its start, then "–" and the
  // dash.
  const dates = [mission.startDate, mission.endDate].map((day) => formatDateJalali(day) || NOTHING);
  const roleTag = role && t(ROLE_LOOKS[role].tag);
  // Without a creator's name this is empty and the line is left out. On a copy the wording says
  // who sent it.
  const from =
    creator && t(isCcForMe ? 'mission.ccFromCreator' : 'mission.createdBy', { name: creator });
  // Anything but 'hourly' reads as daily, the same rule by which bucketRows filters.
  const type = t(
    mission.missionType === 'hourly' ? 'missionDetail.typeHourly' : 'missionDetail.typeDaily',
  );
  // The coloured edge lies where the line of reading ends: on the left in right-to-left languages,
  // on the right otherwise.
  return (
    <PressCard
      label={[title, status, roleTag, from, missionNumber, type, dates.join(' – '), reason]}
      onPress={() => navigation.navigate('MissionDetail', { missionId })}
      style={
        isRtl
          ? [styles.leftEdge, { borderLeftColor: color }]
          : [styles.rightEdge, { borderRightColor: color }]
      }
    >
      <Row style={styles.card}>
        <View style={styles.texts}>
          <FPill label={status} color={color} />
          <AppText numberOfLines={2} style={styles.title}>
            {title}
          </AppText>
          {role ? (
            <AppText style={[styles.line, { color: ROLE_LOOKS[role].color }]}>{roleTag}</AppText>
          ) : null}
          {from ? (
            <AppText style={[styles.line, isCcForMe && styles.copied]}>{from}</AppText>
          ) : null}
          {missionNumber ? <AppText style={styles.line}>{missionNumber}</AppText> : null}
          <AppText style={styles.line}>{type}</AppText>
          <AppText style={styles.line}>{dates.join(' – ')}</AppText>
          {reason ? (
            <AppText numberOfLines={2} style={styles.line}>
              {ownWords(reason)}
            </AppText>
          ) : null}
        </View>
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </Row>
    </PressCard>
  );
});

/**
 * The creator comes either as an object or as a bare id with the name beside it. With an object,
 * the first filled one of name, email and phone is taken, and creatorName is not consulted. A name
 * of spaces only is trimmed to '', which hides the line in the card.
 */
function creatorNameOf({ creatorId, creatorName }: MissionRecord): string {
  const name =
    creatorId && typeof creatorId === 'object'
      ? creatorId.name || creatorId.email || creatorId.phone
      : creatorName;
  return (name ?? '').trim();
}

const styles = StyleSheet.create({
  leftEdge: { borderLeftWidth: 5 },
  rightEdge: { borderRightWidth: 5 },
  card: { gap: spacing.xs },
  texts: { flex: 1, gap: 2 },
  title: { ...typography.callout, marginTop: 4, fontWeight: '700' },
  line: { ...typography.footnote, color: colors.secondaryLabel },
  copied: { color: colors.systemBlue },
});
