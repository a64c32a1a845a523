/*
 * Lays out a draft for the user's decision: whether it creates or updates, the dataset, the fields
 * with their values, and the buttons to cancel or confirm. `changesOf` turns the confirmation into
 * rows, and a row that has an earlier value shows both through `changeText`. The card holds no
 * state; presses go to the parent, which answers through `confirming` and `disabled`.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FCard } from '../../core/cards';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import { fromLeft, isolate } from '../../core/twoScripts';
import { changesOf, type Draft } from './draft';

interface ConfirmCardProps {
  draft: Draft;
  onConfirm: () => void;
  onCancel: () => void;
  /**
   * Only marks the confirm button as busy; locking both buttons is up to `disabled`.
   */
  confirming: boolean;
  disabled: boolean;
}

/** What the assistant would write, for the user to decide. */
export function ConfirmCard(props: ConfirmCardProps) {
  const { draft, onConfirm, onCancel, confirming, disabled } = props;
  // Any action other than `update` is worded as a creation.
  const { action, datasetName, datasetKey } = draft.confirmation;
  const { t } = useTranslation();
  // An empty name falls back to the key as well; with neither, the line is left out.
  const dataset = datasetName || datasetKey;
  // Confirming also needs a `draft.id`, while cancelling does not. Field names serve as keys, so
  // they must not repeat. An earlier value that is an empty string still counts as a change,
  // because only `undefined` means there was none.
  return (
    <FCard style={styles.card}>
      <AppText accessibilityRole="header" style={styles.title}>
        {t(action === 'update' ? 'dataAssistant.confirmUpdate' : 'dataAssistant.confirmCreate')}
      </AppText>
      {dataset ? <AppText style={styles.dataset}>{ownWords(dataset)}</AppText> : null}
      <ScrollView style={styles.fields} contentContainerStyle={styles.list}>
        {changesOf(draft.confirmation).map(({ name, value, before }) => (
          <View key={name}>
            <AppText style={styles.name}>{ownWords(name)}</AppText>
            <AppText style={styles.value}>
              {before === undefined ? ownWords(value) : changeText(before, value)}
            </AppText>
          </View>
        ))}
      </ScrollView>
      <Row style={styles.buttons}>
        <View style={styles.button}>
          <Button
            kind="outlined"
            label={t('dataAssistant.cancel')}
            disabled={disabled}
            onPress={onCancel}
          />
        </View>
        <View style={styles.wide}>
          <Button
            label={t('dataAssistant.confirm')}
            busy={confirming}
            disabled={disabled || !draft.id}
            onPress={onConfirm}
          />
        </View>
      </Row>
    </FCard>
  );
}

/** The arrow points from the old value to the new one in both languages. */
const changeText = (before: string, after: string) =>
  fromLeft(`${isolate(before, 'ltr')} → ${isolate(after, 'ltr')}`);

/**
 * Beyond a height of 160 the fields scroll, which keeps the buttons in sight.
 */
const styles = StyleSheet.create({
  card: { flexShrink: 1, gap: spacing.xs, padding: spacing.sm },
  title: { ...typography.subhead, fontWeight: '700' },
  dataset: { ...typography.footnote, color: colors.secondaryLabel },
  fields: { flexGrow: 0, maxHeight: 160 },
  list: { gap: 6 },
  name: { ...typography.caption1, color: colors.tertiaryLabel },
  value: { ...typography.subhead, fontWeight: '600' },
  buttons: { alignItems: 'stretch', gap: spacing.sm },
  button: { flex: 1 },
  wide: { flex: 2 },
});
