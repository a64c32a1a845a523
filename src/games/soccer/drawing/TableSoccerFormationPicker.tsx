/*
 * Draws the screen for choosing a formation, used by five modes that differ in their texts,
 * colours and extra controls. It keeps no choice of its own: ids, side and difficulty come in as
 * props, and presses go out through callbacks, so a tap shows once the parent passes the new value
 * back. Mode and side together decide which of the two ids is marked and which callback a card
 * calls. The header and the confirm button lie outside the scrolling part, so they stay in view
 * while the cards move.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { buttonA11y, tabA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { Chip } from '../../../core/Chip';
import { useTranslation, type TextKey } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { ScreenLead } from '../../../core/ScreenLead';
import { ScreenStickyHeader } from '../../../core/ScreenScrollLayout';
import { SideBySide } from '../../../core/SideBySide';
import { SoftBanner } from '../../../core/SoftBanner';
import { colors, spacing, tint, typography } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { Icon } from '../../../platform/Icon';
import {
  AI_DIFFICULTY,
  FORMATION_LIST,
  TEAM,
  TEAM_COLORS,
  type AiDifficulty,
  type Formation,
  type FormationId,
  type Team,
} from '../rules/geometry';
import { FormationPreview } from './FormationPreview';

export type PickerMode = 'solo' | 'local' | 'online' | 'online_friend' | 'settings';

interface TableSoccerFormationPickerProps {
  mode: PickerMode;
  /**
   * Both ids come in as plain strings, though the callbacks hand out FormationId. An id that
   * matches no entry of FORMATION_LIST leaves every card unmarked, and the confirm button works
   * all the same.
   */
  homeFormationId: string;
  awayFormationId: string;
  /** Whose lineup is being picked, where one phone serves both sides. */
  pickSide: Team;
  onPickSide: (side: Team) => void;
  onSelectHome: (id: FormationId) => void;
  onSelectAway: (id: FormationId) => void;
  aiDifficulty: AiDifficulty;
  /**
   * May be left out. The chips are still drawn in solo and settings mode then, but pressing one
   * does nothing.
   */
  onSelectDifficulty?: (difficulty: AiDifficulty) => void;
  /**
   * Gets no arguments, because the parent has already heard of each choice through the select
   * callbacks.
   */
  onConfirm: () => void;
  onBack: () => void;
}

/**
 * The Record type makes the compiler ask for a text as soon as a mode is added. Both online modes
 * share one.
 */
const SUBTITLES: Record<PickerMode, TextKey> = {
  solo: 'tableSoccer.pickFormationSolo',
  local: 'tableSoccer.pickFormationLocal',
  online: 'tableSoccer.pickFormationOnline',
  online_friend: 'tableSoccer.pickFormationOnline',
  settings: 'tableSoccer.settingsSub',
};
/**
 * The order of the tabs in local mode. Each value is also the end of a translation key, as in
 * tableSoccer.home.
 */
const SIDES: readonly Team[] = [TEAM.HOME, TEAM.AWAY];
/**
 * The chips follow the order in which AI_DIFFICULTY lists its levels. Each value ends a key under
 * tableSoccer.difficulty, so a new level needs a text there too.
 */
const LEVELS = Object.values(AI_DIFFICULTY);

/**
 * The chosen side tab gets its tint by adding 33 to the team colour, which is an alpha of 51 out
 * of 255, or 20 percent. That works only while TEAM_COLORS holds six-digit hex colours.
 */
export function TableSoccerFormationPicker({
  mode,
  pickSide,
  aiDifficulty,
  onConfirm,
  onBack,
  ...picker
}: TableSoccerFormationPickerProps) {
  const { t } = useTranslation();
  // The footer is outside the scroll view and adds this inset to its own padding, which keeps the
  // button clear of the system area at the bottom edge.
  const { bottom } = useSafeAreaInsets();
  // The away side counts only where one phone serves both. With mode 'online' and pickSide still
  // at away, this is false, so the home id, the home callback and the home colour are used.
  const picksAway = mode === 'local' && pickSide === TEAM.AWAY;
  const chosenId = picksAway ? picker.awayFormationId : picker.homeFormationId;
  // Must follow the same condition as chosenId. Otherwise a tap would change one side's formation
  // while the tick showed the other's.
  const select = picksAway ? picker.onSelectAway : picker.onSelectHome;
  const isSettings = mode === 'settings';

  return (
    <View style={styles.screen}>
      <ScreenStickyHeader>
        <ScreenLead
          title={t(isSettings ? 'tableSoccer.gameSettings' : 'tableSoccer.pickFormation')}
          subtitle={t(SUBTITLES[mode])}
          icon="football"
          onBackPress={onBack}
        />
      </ScreenStickyHeader>
      <ScrollView contentContainerStyle={styles.content}>
        {mode === 'solo' ? (
          <SoftBanner
            icon="hardware-chip-outline"
            color={colors.systemOrange}
            text={t('tableSoccer.cpuFormationAuto')}
          />
        ) : null}
        {mode === 'local' ? (
          <Row accessibilityRole="tablist" style={styles.choices}>
            {SIDES.map((side) => (
              <Pressable
                key={side}
                {...tabA11y(t(`tableSoccer.${side}`), side === pickSide)}
                onPress={() => picker.onPickSide(side)}
                style={[
                  styles.side,
                  side === pickSide && {
                    backgroundColor: `${TEAM_COLORS[side]}33`,
                    borderColor: TEAM_COLORS[side],
                  },
                ]}
              >
                <AppText style={[styles.sideName, side === pickSide && styles.activeSide]}>
                  {t(`tableSoccer.${side}`)}
                </AppText>
              </Pressable>
            ))}
          </Row>
        ) : null}
        {mode === 'solo' || isSettings ? (
          <SideBySide style={styles.choices}>
            {LEVELS.map((level) => (
              <View key={level} style={styles.choice}>
                <Chip
                  label={t(`tableSoccer.difficulty.${level}`)}
                  active={level === aiDifficulty}
                  accent={colors.systemOrange}
                  onPress={() => picker.onSelectDifficulty?.(level)}
                />
              </View>
            ))}
          </SideBySide>
        ) : null}
        {FORMATION_LIST.map((formation) => (
          <FormationCard
            key={formation.id}
            {...formation}
            teamColor={TEAM_COLORS[picksAway ? TEAM.AWAY : TEAM.HOME]}
            selected={formation.id === chosenId}
            onPress={() => select(formation.id)}
          />
        ))}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: bottom + spacing.sm }]}>
        <Button
          label={t(isSettings ? 'tableSoccer.saveSettings' : 'tableSoccer.start')}
          onPress={onConfirm}
        />
      </View>
    </View>
  );
}

/**
 * The list spreads whole formations into the card, but only these two fields are read.
 */
interface FormationCardProps extends Pick<Formation, 'id' | 'line'> {
  teamColor: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * A screen reader hears the name and the line as one label, with the selected state beside it. The
 * spoken line is the plain string, while the visible one goes through fromLeft to keep its reading
 * order in a right-to-left language. The name is looked up by id, so each formation in the list
 * needs its own translation.
 */
function FormationCard({ id, line, teamColor, selected, onPress }: FormationCardProps) {
  const { t } = useTranslation();
  const name = t(`tableSoccer.formations.${id}`);
  return (
    <Pressable {...buttonA11y(`${name}. ${line}`, { selected })} onPress={onPress}>
      <Row style={[styles.card, selected && styles.chosen]}>
        <FormationPreview formationId={id} teamColor={teamColor} selected={selected} />
        <View style={styles.texts}>
          <AppText style={styles.name}>{name}</AppText>
          <AppText style={styles.line}>{fromLeft(line)}</AppText>
        </View>
        {selected ? <Icon name="checkmark-circle" size={26} color={colors.systemGreen} /> : null}
      </Row>
    </Pressable>
  );
}

/**
 * Cards and side tabs have a border of the same width whether chosen or not. Choosing one changes
 * colours only, and nothing around it shifts.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.background },
  content: { gap: spacing.sm, padding: spacing.screenPadding, paddingTop: spacing.sm },
  choices: { gap: spacing.xs },
  choice: { flex: 1 },
  side: {
    flex: 1,
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  sideName: { ...typography.subhead, fontWeight: '700', color: colors.secondaryLabel },
  activeSide: { color: colors.label },
  card: {
    gap: 14,
    padding: 10,
    paddingHorizontal: 14,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  chosen: { borderColor: colors.systemGreen, backgroundColor: tint(colors.systemGreen) },
  texts: { flex: 1 },
  name: typography.headline,
  line: { ...typography.subhead, color: colors.secondaryLabel },
  footer: {
    padding: spacing.screenPadding,
    paddingTop: spacing.sm,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.separator,
  },
});
