/*
 * Draws one answer of the assistant from a `ChatLine`: the steps taken, the text, and below them a
 * copy button, facts about the data used, and the evidence. While the line is streaming only the
 * steps and the text are drawn; the rest waits for the end of the answer. Which parts appear
 * follows from the line's fields alone, as nothing is remembered between renders. Long lists are
 * cut when drawn, not in the data.
 */
import { memo } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { Button } from '../../core/Button';
import { FPill } from '../../core/cards';
import { Fact } from '../../core/Fact';
import { useTranslation, type TextKey } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, typography } from '../../core/theme';
import type { AnswerEvidence, DataAnswerMeta } from '../../gateway/endpoints/dataAssistant';
import { shareText } from '../../platform/share';
import { showSystemToast } from '../../platform/systemToast';
import type { ChatLine, ThinkStep } from './chatLines';
import { isAbsent } from './draft';
import { badgesOf, dataText, hasCounts, hasEvidence, rowName } from './evidence';

/**
 * The steps are cut from the front and the other two lists from the back: of 30 steps, numbers 23
 * to 30 are drawn, while of 30 rows it is the first 20.
 */
const SHOWN_STEPS = 8;
const SHOWN_FILES = 12;
const SHOWN_ROWS = 20;

/** What the assistant says: how it gets there, the answer, and what that rests on. */
export const AnswerLine = memo(function AnswerLine({ line }: { line: ChatLine }) {
  // `memo` compares `line` by reference. A growing answer must therefore arrive as a new object,
  // since one changed in place would not be drawn again, and lines that keep their object are
  // skipped while another one grows.
  const { content, unanswered, streaming, pending, steps = [], meta, evidence } = line;
  // A pending line shows its trace even before the first step, so there is a spinner from the
  // start. A line marked `unanswered` can still show text, but that text is not offered for
  // copying, and neither is one made of spaces alone.
  return (
    <View style={styles.answer}>
      {steps.length > 0 || pending ? <ThinkingTrace steps={steps} active={pending} /> : null}
      {content ? <AppText style={styles.text}>{ownWords(content)}</AppText> : null}
      {streaming ? null : (
        <>
          {content.trim() && !unanswered ? <CopyButton text={content.trim()} /> : null}
          {meta ? <AnswerMeta meta={meta} /> : null}
          {evidence && hasEvidence(evidence) ? <EvidencePanel evidence={evidence} /> : null}
        </>
      )}
    </View>
  );
});

/**
 * The `Record` type makes the compiler ask for a text as soon as `ThinkStep` gains another kind.
 */
const STEP_KINDS: Record<ThinkStep['kind'], TextKey> = {
  tool: 'dataAssistant.thinkTool',
  thinking: 'dataAssistant.thinkThink',
  status: 'dataAssistant.thinkStatus',
};

/**
 * `active` adds the spinner and changes the heading; the steps look the same either way. A
 * negative `slice` returns the whole list when it has fewer than eight entries.
 */
function ThinkingTrace({ steps, active }: { steps: readonly ThinkStep[]; active?: boolean }) {
  const { t } = useTranslation();
  return (
    <View style={styles.trace}>
      <Row style={styles.traceHead}>
        {active ? <ActivityIndicator size="small" color={colors.systemIndigo} /> : null}
        <AppText style={styles.traceTitle}>
          {t(active ? 'dataAssistant.thinking' : 'dataAssistant.thinkPath')}
        </AppText>
      </Row>
      {steps.slice(-SHOWN_STEPS).map(({ key, kind, label, failed }) => (
        <Row key={key} style={styles.step}>
          <AppText style={styles.stepKind}>{t(STEP_KINDS[kind])}</AppText>
          <AppText numberOfLines={2} style={[styles.stepLabel, failed && styles.failed]}>
            {ownWords(label)}
          </AppText>
        </Row>
      ))}
    </View>
  );
}

function CopyButton({ text }: { text: string }) {
  const { t } = useTranslation();
  return (
    <Row style={styles.copy}>
      <Button
        kind="plain"
        icon="copy-outline"
        label={t('dataAssistant.copyAnswer')}
        onPress={() => {
          // The text goes out through `shareText`. A rejection has to be caught here, because the
          // button does not wait for the promise; the user then sees a toast.
          shareText(text).catch(() => showSystemToast(t('dataAssistant.copyFailed')));
        }}
      />
    </Row>
  );
}

function AnswerMeta({ meta }: { meta: DataAnswerMeta }) {
  const { t } = useTranslation();
  // Dataset, record count and engine get a line even when the answer lacks them, with a missing
  // count shown as 0; only the date is left out. The engine uses `||`, so an empty label falls
  // back to `engine` too.
  const { dataset, recordsUsed, dataDate, engineLabel, engine } = meta;
  // Each badge is both a React key and the last part of a text key, so badges must not repeat and
  // each needs a translation.
  const badges = badgesOf(meta);
  return (
    <View style={styles.part}>
      {badges.length > 0 ? (
        <Row style={styles.badges}>
          {badges.map((badge) => (
            <FPill
              key={badge}
              label={t(`dataAssistant.badge.${badge}`)}
              color={badge === 'empty' ? colors.tertiaryLabel : colors.systemOrange}
            />
          ))}
        </Row>
      ) : null}
      <Fact label={t('dataAssistant.metaDataset')} value={dataText(dataset)} />
      <Fact label={t('dataAssistant.metaRecords')} value={dataText(recordsUsed ?? 0)} />
      {dataDate ? <Fact label={t('dataAssistant.metaDate')} value={dataText(dataDate)} /> : null}
      <Fact label={t('dataAssistant.metaEngine')} value={dataText(engineLabel || engine)} />
    </View>
  );
}

function EvidencePanel({ evidence }: { evidence: AnswerEvidence }) {
  const { t } = useTranslation();
  // A `matchedCount` of 0 is kept, because `??` replaces only a missing one. The fallback counts
  // all matched rows and not just the drawn ones: 35 rows without a count read as 35, though 20
  // are listed.
  const { matchedCount, totalActive } = evidence;
  const files = listOf(evidence.sourceFiles);
  const rows = listOf(evidence.matchedRows);
  // The panel scrolls inside the chat's own list, which on Android needs `nestedScrollEnabled`. It
  // is drawn only if there is a file or a row, so counts can stand alone. A row without a value
  // still shows its name.
  return (
    <View style={styles.part}>
      <AppText accessibilityRole="header" style={styles.title}>
        {t('dataAssistant.evidence')}
      </AppText>
      {hasCounts(evidence) ? (
        <AppText style={styles.detail}>
          {t('dataAssistant.evidenceCounts', {
            matched: dataText(matchedCount ?? rows.length),
            total: dataText(totalActive),
          })}
        </AppText>
      ) : null}
      {files.length + rows.length > 0 ? (
        <ScrollView nestedScrollEnabled style={styles.evidence} contentContainerStyle={styles.list}>
          {files.slice(0, SHOWN_FILES).map((file, index) => (
            <View key={`file-${index}`}>
              <AppText style={styles.name}>
                {ownWords(dataText(file.originalName || file.name))}
              </AppText>
              <AppText style={styles.detail}>
                {`${dataText(file.matchedRows ?? file.rows)} ${t('dataAssistant.rows')}`}
              </AppText>
            </View>
          ))}
          {rows.slice(0, SHOWN_ROWS).map((row, index) => (
            <View key={`row-${index}`}>
              <AppText style={styles.name}>{rowName(row, index)}</AppText>
              {isAbsent(row.value) ? null : (
                <AppText style={styles.detail}>{ownWords(dataText(row.value))}</AppText>
              )}
            </View>
          ))}
        </ScrollView>
      ) : null}
    </View>
  );
}

/**
 * `evidence` stops at a height of 160, so long evidence scrolls in place and doesn't push the
 * conversation away. The `minWidth` of `stepKind` lets the labels of short kinds start at the same
 * edge.
 */
const styles = StyleSheet.create({
  answer: { gap: spacing.xs, paddingVertical: spacing.xs },
  text: typography.callout,
  trace: {
    gap: 4,
    padding: spacing.sm,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.card,
  },
  traceHead: { gap: spacing.xs },
  traceTitle: { ...typography.footnote, fontWeight: '600', color: colors.secondaryLabel },
  step: { alignItems: 'flex-start', gap: spacing.xs },
  stepKind: { ...typography.caption1, minWidth: 44, color: colors.tertiaryLabel },
  stepLabel: { ...typography.caption1, flex: 1, color: colors.secondaryLabel },
  failed: { color: colors.systemRed },
  // The button's own margin, or its icon would stand inside the text's edge.
  copy: { marginHorizontal: -20 },
  part: { gap: 4, paddingTop: spacing.xs, borderTopWidth: 1, borderTopColor: colors.separator },
  badges: { flexWrap: 'wrap', gap: spacing.xs },
  title: { ...typography.subhead, fontWeight: '700' },
  detail: { ...typography.caption1, color: colors.secondaryLabel },
  name: { ...typography.footnote, fontWeight: '600' },
  evidence: { maxHeight: 160 },
  list: { gap: spacing.xs },
});
