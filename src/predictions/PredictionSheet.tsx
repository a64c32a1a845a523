import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../core/AppText';
import { BottomSheet } from '../core/BottomSheet';
import { Button } from '../core/Button';
import { Chip } from '../core/Chip';
import { FieldFrame } from '../core/FieldFrame';
import { useTranslation } from '../core/i18n';
import { NumberField } from '../core/NumberField';
import { ownWords } from '../core/ownWords';
import { Row } from '../core/Row';
import { colors, spacing, typography } from '../core/theme';
import { unbroken } from '../core/twoScripts';
import { useDraft } from '../core/useDraft';
import type { PredictionFixtureRecord } from '../gateway/endpoints/predictions';
import { asksForWinner, draftOf, problemsOf, type PredictionDraft } from './prediction';

interface PredictionFormProps {
  fixture: PredictionFixtureRecord;
  busy: boolean;
  /** `hasChanged` tells, once it is sent, whether the user has gone on typing. */
  onSubmit: (draft: PredictionDraft, hasChanged: () => boolean) => void;
  onClose: () => void;
}

/** The fixture stays the last one while the sheet closes. */
export function PredictionSheet({ visible, ...form }: PredictionFormProps & { visible: boolean }) {
  const { homeTeam, awayTeam } = form.fixture;
  return (
    <BottomSheet
      visible={visible}
      // A touch beside it would lose what was typed.
      keepOpen
      onClose={form.onClose}
      // "vs" counts as a foreign word too, or two Latin names would turn the line around and stand
      // over each other's fields.
      title={[homeTeam, 'vs', awayTeam].map(wholeName).join(' ')}
    >
      <PredictionForm {...form} />
    </BottomSheet>
  );
}

/** A name that went on in the next line would stand below the other team's. */
const wholeName = (name = '') => ownWords(unbroken(name.replace(/ /g, '\u00A0')));

function PredictionForm({ fixture, busy, onSubmit, onClose }: PredictionFormProps) {
  const { t } = useTranslation();
  const { draft, change, field, check } = useDraft(draftOf(fixture), (typed) =>
    problemsOf(fixture, typed),
  );
  const latest = useRef(draft);
  useEffect(() => {
    latest.current = draft;
  });
  const { error, reveal } = field('winner');
  const names = { home: fixture.homeTeam ?? '', away: fixture.awayTeam ?? '' };
  const score = (side: 'home' | 'away') => (
    <View style={styles.team}>
      <AppText style={styles.name}>{names[side]}</AppText>
      <NumberField
        label={names[side]}
        hideLabel
        value={draft[side]}
        onChange={field(side).onChange}
        placeholder="0"
        style={styles.score}
      />
    </View>
  );
  return (
    <>
      {/* Below them both, or one field would stand higher than the other. */}
      <FieldFrame
        hideLabel
        label={t('predictions.result')}
        error={field('home').error ?? field('away').error}
      >
        <Row style={styles.teams}>
          {score('home')}
          <AppText style={styles.dash}>-</AppText>
          {score('away')}
        </Row>
      </FieldFrame>
      <AppText style={styles.note}>{t('predictions.regulationTimeNote')}</AppText>
      {error || asksForWinner(fixture, draft) ? (
        <FieldFrame label={t('predictions.selectWinner')} error={error} reveal={reveal}>
          <Row style={styles.sides}>
            {(['home', 'away'] as const).map((side) => (
              <View key={side} style={styles.side}>
                <Chip
                  label={names[side]}
                  active={draft.winner === side}
                  onPress={() => change({ winner: side })}
                />
              </View>
            ))}
          </Row>
        </FieldFrame>
      ) : null}
      <Button
        label={t('predictions.submitPrediction')}
        busy={busy}
        onPress={() => check() && onSubmit(draft, () => latest.current !== draft)}
      />
      <Button kind="plain" label={t('common.cancel')} onPress={onClose} />
    </>
  );
}

const styles = StyleSheet.create({
  // The fields stand on one line, however long the names are.
  teams: { alignItems: 'flex-end', gap: spacing.sm },
  team: { flex: 1, gap: 6 },
  name: { ...typography.subhead, fontWeight: '600', textAlign: 'center' },
  score: { ...typography.title2, textAlign: 'center' },
  dash: { ...typography.title2, lineHeight: 50, color: colors.tertiaryLabel },
  note: { ...typography.footnote, color: colors.secondaryLabel },
  sides: { gap: spacing.xs },
  side: { flex: 1 },
});
