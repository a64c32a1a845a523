/*
 * Renders one question of an evaluation form as a card: its code and text, a button for each value
 * in SCORES, and one more for "cannot evaluate". The card holds no state. `answer` decides which
 * button is lit, and a press only calls `onAnswer`, so the new choice shows once the parent passes
 * a new `answer`. A score goes up as its number and "cannot evaluate" as null, the same form
 * `answerTo` takes.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { buttonA11y } from '../../core/a11y';
import { AppText } from '../../core/AppText';
import { FCard } from '../../core/cards';
import { FieldFrame, type FieldProps } from '../../core/FieldFrame';
import { useTranslation } from '../../core/i18n';
import { ownWords } from '../../core/ownWords';
import { Row } from '../../core/Row';
import { colors, spacing, tint, typography } from '../../core/theme';
import type { EvaluationAnswer, EvaluationQuestion } from '../../gateway/endpoints/evaluation';
import { SCORES } from './answers';

/**
 * `error` and `reveal` are not read here; they pass through to FieldFrame.
 */
interface QuestionCardProps extends Pick<FieldProps<never>, 'error' | 'reveal'> {
  question: EvaluationQuestion;
  /**
   * Undefined until the question is answered, and then no button is lit.
   */
  answer: EvaluationAnswer | undefined;
  /** Null where the colleague can't be judged; absent while nothing can be changed. */
  onAnswer?: (score: number | null) => void;
}

/**
 * Without `onAnswer`, each `onPress` below becomes undefined, which is how the card turns
 * read-only.
 */
export function QuestionCard({ question, answer, onAnswer, ...problem }: QuestionCardProps) {
  const { t } = useTranslation();
  return (
    <FieldFrame hideLabel label={question.text ?? question.code} {...problem}>
      <FCard style={styles.card}>
        <View>
          <AppText style={styles.code}>{question.code}</AppText>
          <AppText style={styles.question}>{ownWords(question.text)}</AppText>
        </View>
        <Row style={styles.scores}>
          {SCORES.map((score) => (
            <Mark
              key={score}
              label={String(score)}
              color={colors.systemBlue}
              isChosen={answer?.score === score}
              onPress={onAnswer && (() => onAnswer(score))}
            />
          ))}
        </Row>
        <Row>
          <Mark
            label={t('evaluation.cannotEvaluate')}
            color={colors.systemOrange}
            isChosen={answer?.cannotEvaluate === true}
            onPress={onAnswer && (() => onAnswer(null))}
          />
        </Row>
      </FCard>
    </FieldFrame>
  );
}

interface MarkProps {
  label: string;
  color: string;
  isChosen: boolean;
  /**
   * Must be given even when undefined, since undefined is what disables the button.
   */
  onPress: (() => void) | undefined;
}

/** Stays as clear when it can't be pressed: a form that was sent is there to be read. */
function Mark({ label, color, isChosen, onPress }: MarkProps) {
  return (
    <Pressable
      {...buttonA11y(label, { selected: isChosen, disabled: !onPress })}
      disabled={!onPress}
      onPress={onPress}
      style={({ pressed }) => [
        styles.mark,
        isChosen && { borderColor: color, backgroundColor: tint(color) },
        pressed && styles.pressed,
      ]}
    >
      <AppText style={[styles.label, isChosen && { color, fontWeight: '800' }]}>{label}</AppText>
    </Pressable>
  );
}

/**
 * With a basis of 17%, five marks take 85% of the row and leave 15% for four gaps of 6; a sixth
 * would need 102% and wraps. So ten scores make two rows, and `flexGrow` fills what is left over.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  code: { ...typography.caption1, color: colors.tertiaryLabel },
  question: { ...typography.callout, fontWeight: '600' },
  scores: { flexWrap: 'wrap', gap: 6 },
  // Five in a row, also on narrow phones.
  mark: {
    flexGrow: 1,
    flexBasis: '17%',
    minHeight: spacing.minTouchTarget,
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.fill,
  },
  pressed: { opacity: 0.7 },
  label: { ...typography.subhead, textAlign: 'center', color: colors.secondaryLabel },
});
