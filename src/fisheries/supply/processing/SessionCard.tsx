/*
 * Draws one session in a factory's list as a card, with a line of facts and three figures.
 * Pressing the body opens the session, and a separate button opens its form. The weights and the
 * carton count are read from fields of the session, not added up from cartons, so the card needs
 * no further load. Texts are prepared before the layout, because the screen and the spoken label
 * use the same ones.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { formatDateTimeJalali } from '../../../core/dates';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { joinFacts } from '../../../core/joinFacts';
import { listOf } from '../../../core/listOf';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { ownWords } from '../../../core/ownWords';
import { Row } from '../../../core/Row';
import { RowCard } from '../../../core/RowCard';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import type { ProcessingSession } from '../../../gateway/endpoints/processingRecords';
import { Icon } from '../../../platform/Icon';
import { formatKg3, processKindOf, productTypeOf } from '../../domain/processing';
import { CardButtons } from './CardButtons';

interface SessionCardProps {
  /**
   * Needed for navigation only: both target screens take it next to the session's id.
   */
  factoryId: string;
  session: ProcessingSession;
}

/** One run of the factory, with the totals that the service keeps of it. */
export function SessionCard({ factoryId, session }: SessionCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  const { _id: sessionId, contractName, rowNo, cartonCount } = session;
  // Just the number of trucks counts here; a session without a list of them is treated as having
  // none.
  const trucks = listOf(session.inboundTrucks).length;
  // Used as the heading, in the spoken label and as the subject of the edit button, so all three
  // name the session alike.
  const title = ownWords(contractName) || t('processing.untitled');
  // A part without a value turns falsy instead of half a text: a `rowNo` of 3 gives "#3", but an
  // empty one gives `false` and no lone "#". In the same way, zero trucks leave out the count
  // rather than say "0 trucks".
  const facts = joinFacts(
    Boolean(rowNo) && ownWords(`#${rowNo}`),
    formatDateTimeJalali(session.occurredAt),
    ownWords(session.processingContractNo),
    ownWords(session.farmContractNo),
    t(`processing.productType.${productTypeOf(session.productType)}`),
    t(`processing.kind.${processKindOf(session.kind)}`),
    trucks > 0 && t('processing.inboundTruckCount', { count: trucks }),
  );
  // Accepts `unknown`, so a total goes to `formatKg3` as it came, and both weights get the same
  // unit text.
  const inKg = (weight: unknown) => t('processing.kgValue', { value: formatKg3(weight) });
  // Pairs of label and value, used twice below: once spoken, once drawn. A count that is missing
  // or not a number becomes 0, since `Number(undefined)` is NaN and `NaN || 0` is 0, while "12"
  // becomes 12. The labels double as React keys and so must differ.
  const figures = [
    [
      t('processing.totalCartons'),
      t('processing.cartonValue', { value: Number(cartonCount) || 0 }),
    ],
    [t('processing.totalWithoutBox'), inKg(session.totalWithoutBoxKg)],
    [t('processing.totalWithoutGlaze'), inKg(session.totalWithoutGlazeKg)],
  ] as const;

  // The pressable body is one button to a screen reader, so its label has to carry everything
  // inside it: title, facts and figures, each figure as "label: value", all joined by ". ". The
  // edit button stands outside the `Pressable`, which keeps it reachable by itself and its press
  // from opening the session.
  return (
    <RowCard>
      <Pressable
        {...buttonA11y([title, facts, ...figures.map((figure) => figure.join(': '))].join('. '))}
        onPress={() => navigation.navigate('ProcessingSession', { factoryId, sessionId })}
        style={({ pressed }) => [styles.session, pressed && styles.pressed]}
      >
        <Row style={styles.heading}>
          <AppText numberOfLines={1} style={styles.title}>
            {title}
          </AppText>
          <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
        </Row>
        <AppText style={styles.facts}>{facts}</AppText>
        <SideBySide style={styles.figures}>
          {figures.map(([label, value]) => (
            <View key={label} style={styles.figure}>
              <AppText style={styles.caption}>{label}</AppText>
              <AppText style={styles.value}>{value}</AppText>
            </View>
          ))}
        </SideBySide>
      </Pressable>
      <CardButtons>
        <Button
          kind="plain"
          accent={F_ACCENT}
          label={t('processing.edit')}
          subject={title}
          onPress={() => navigation.navigate('ProcessingSessionForm', { factoryId, sessionId })}
        />
      </CardButtons>
    </RowCard>
  );
}

/**
 * The title takes the free width and is cut to one line, so a long name can't push the chevron
 * out. `space-between` in a stretched row puts captions at the top and values at the bottom, so
 * the values stay level even if one caption wraps.
 */
const styles = StyleSheet.create({
  session: { gap: 4, padding: spacing.md },
  pressed: { backgroundColor: colors.fill },
  heading: { gap: spacing.sm },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
  facts: { ...typography.footnote, color: colors.secondaryLabel },
  figures: { alignItems: 'stretch', gap: spacing.xs, marginTop: spacing.xs },
  figure: { flex: 1, justifyContent: 'space-between' },
  caption: { ...typography.caption2, color: colors.tertiaryLabel },
  value: { ...typography.footnote, fontWeight: '700' },
});
