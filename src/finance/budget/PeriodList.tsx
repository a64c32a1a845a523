/*
 * Lets the user pick an organisation, a year and a week, and lists the periods that the parent has
 * loaded. The choices are not copied here: each edit goes up to the parent and comes back as
 * props. The year field does two jobs, since it selects the list and also names the period to
 * create, while the week matters only for creating. A new period is proved by finding its week in
 * that same list.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FCard, FSection } from '../../core/cards';
import { ChipRow } from '../../core/Chip';
import type { Choice } from '../../core/ChoiceSheet';
import { FieldFrame } from '../../core/FieldFrame';
import { FieldPairs } from '../../core/FieldPairs';
import { useTranslation } from '../../core/i18n';
import { LoadedPart, pullToRefresh } from '../../core/LoadedPart';
import { NumberField } from '../../core/NumberField';
import { readNumber } from '../../core/numberInput';
import { PathCard } from '../../core/PathCard';
import { added } from '../../core/proofs';
import { Row } from '../../core/Row';
import { ScreenScrollLayout, useContentPadding } from '../../core/ScreenScrollLayout';
import { colors, spacing, typography } from '../../core/theme';
import { notANumber, useProblems } from '../../core/useDraft';
import { useLargeText } from '../../core/useLargeText';
import type { Loaded } from '../../core/useLoad';
import { useWrite } from '../../core/useWrite';
import { api } from '../../gateway/api';
import type { BudgetPeriod } from '../../gateway/endpoints/budget';
import { statusLabel } from './budget';

interface PeriodListProps {
  /**
   * Comes with its loading state, so that the pull to refresh, the list part and the write can
   * work on the same load.
   */
  periods: Loaded<readonly BudgetPeriod[]>;
  organizations: readonly Choice[];
  organizationId: string;
  onChooseOrganization: (id: string) => void;
  /**
   * Raw field text, like `week`, so that an empty or half-typed value can be held. It becomes a
   * number only when a period is checked and created.
   */
  year: string;
  week: string;
  /**
   * Carries just the field that was edited. The parent merges it into the pair, so typing a week
   * leaves the year alone.
   */
  onChangeWeek: (values: { year?: string; week?: string }) => void;
  /**
   * An undefined id leaves the parent on the list, because it opens a period only for an id that
   * is not empty.
   */
  onOpen: (id: string | undefined) => void;
}

/** A year's periods of one organisation, and the way to a new one. */
export function PeriodList({
  periods,
  organizations,
  organizationId,
  onChooseOrganization,
  year,
  week,
  onChangeWeek,
  onOpen,
}: PeriodListProps) {
  const { t } = useTranslation();
  const contentPadding = useContentPadding();
  // With large text each period takes the full width. Otherwise two cells of 48% share a row, and
  // the 4% left over becomes the gap between them.
  const isLarge = useLargeText();
  const { busy, write } = useWrite('budget periods', periods);
  // The values live in the parent, so these rules read the props instead of a draft. `false`
  // stands for no problem, and only a NaN from `numberIn` is refused.
  const { problemAt, check } = useProblems<{ year: string; week: string }>(() => ({
    year: Number.isNaN(numberIn(year)) && notANumber,
    week: Number.isNaN(numberIn(week)) && notANumber,
  }));
  // Shared by the header's action and the card below the fields, so both go through the same
  // check.
  const create = () => {
    if (!check()) return;
    // The gateway says what is wrong with a week that there isn't.
    const asked = { year: numberIn(year), week: numberIn(week) };
    // Serves as the request body and as the record to look for. The list was requested for this
    // same organisation and year, so the match needs no organisation. The numbers matter: the text
    // "7" is compared as 7 with a listed period's week.
    const period = { organizationId, ...asked };
    // The promise is dropped on purpose with `void`, as nothing here has to follow the write: the
    // fields keep their values, and progress shows through `busy`.
    void write({
      request: () => api.budgetCreatePeriod(period),
      proof: added(
        (now) => now,
        period,
        (one) => one.year === asked.year && one.week === asked.week,
      ),
    });
  };
  // The "handled" setting lets a first tap on a chip or button count while the keyboard is open,
  // where a scroll view would otherwise only close the keyboard.
  return (
    <ScreenScrollLayout
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('nav.budget'),
        subtitle: t('budget.headerSubtitle'),
        icon: 'calculator-outline',
        accent: colors.systemBlue,
        actionIcon: 'add',
        actionAccessibilityLabel: t('budget.createPeriod'),
        onActionPress: create,
      }}
      contentContainerStyle={[contentPadding, styles.content]}
      refreshControl={pullToRefresh(periods, colors.systemBlue)}
    >
      <FCard style={styles.hero}>
        <AppText style={styles.heroTitle}>{t('budget.heroTitle')}</AppText>
        <AppText style={styles.heroText}>{t('budget.heroBody')}</AppText>
      </FCard>
      <FieldFrame label={t('budget.pickOrg')}>
        <ChipRow choices={organizations} chosen={organizationId} onChoose={onChooseOrganization} />
      </FieldFrame>
      <FieldPairs>
        <NumberField
          label={t('budget.year')}
          {...problemAt('year')}
          value={year}
          onChange={(text) => onChangeWeek({ year: text })}
        />
        <NumberField
          label={t('budget.newWeek')}
          {...problemAt('week')}
          value={week}
          onChange={(text) => onChangeWeek({ week: text })}
        />
      </FieldPairs>
      <PathCard
        icon="add"
        title={t('budget.createPeriod')}
        hint={t('budget.createPeriodHint')}
        busy={busy}
        onPress={create}
      />
      <FSection compact title={t('budget.periods')} style={styles.section} />
      <LoadedPart loaded={periods} accent={colors.systemBlue}>
        {(list) =>
          list.length > 0 ? (
            <Row style={styles.grid}>
              {list.map((period) => (
                <View key={period._id} style={isLarge ? styles.wide : styles.cell}>
                  <PathCard
                    half
                    icon="calendar-outline"
                    value={period.week}
                    title={String(period.year ?? '—')}
                    hint={statusLabel(period, t)}
                    onPress={() => onOpen(period._id)}
                  />
                </View>
              ))}
            </Row>
          ) : (
            <AppText style={styles.heroText}>{t('budget.noPeriodsYet')}</AppText>
          )
        }
      </LoadedPart>
    </ScreenScrollLayout>
  );
}

/**
 * Used by the check and by `create` alike, so a text that passes the check is sent as the very
 * number that was checked.
 */
const numberIn = (text: string) => readNumber(text, { whole: true });

const styles = StyleSheet.create({
  content: { gap: spacing.sm },
  hero: { gap: 4, marginTop: spacing.md },
  heroTitle: { ...typography.headline, fontWeight: '700' },
  heroText: { ...typography.footnote, color: colors.secondaryLabel },
  section: { marginTop: spacing.xs, marginBottom: 0 },
  grid: { flexWrap: 'wrap', justifyContent: 'space-between', rowGap: spacing.sm },
  cell: { width: '48%' },
  wide: { width: '100%' },
});
