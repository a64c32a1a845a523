/*
 * Draws the cards of the form in which a legal request is written: title and contract type, a
 * group of intake questions, and a free brief with an optional voice recording. The steps keep no
 * copy of the answers: the caller's `form` holds the draft, form.field(name) gives the props that
 * bind one input to it, and form.change stores the recording. StepCard gives the steps a common
 * frame with number, heading and hint.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { FCard } from '../../../core/cards';
import { Chip } from '../../../core/Chip';
import { FieldFrame } from '../../../core/FieldFrame';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { useRevealed } from '../../../core/revealing';
import { Row } from '../../../core/Row';
import { colors, spacing, tint, typography } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import { Icon } from '../../../platform/Icon';
import { LEGAL_CONTRACT_TYPES, type IntakeGroup, type IntakeQuestion } from '../intake';
import type { LegalDraft } from './draft';
import { LegalVoiceCapture } from './LegalVoiceCapture';

/**
 * The one `form` is shared by the steps, so what is entered in one card is part of the same draft
 * as the rest.
 */
interface StepProps {
  form: DraftForm<LegalDraft>;
}

/**
 * Has its step number fixed at 0, which the badge shows as 1; the other steps are told their
 * number by the caller. The chip labels are looked up by the prefix 'legal.types.' and the type,
 * so a type added to LEGAL_CONTRACT_TYPES needs a text of its own.
 */
export function TitleStep({ form }: StepProps) {
  const { t, i18n } = useTranslation();
  // The chips aren't a text input, so value and onChange are taken apart here: the value marks the
  // active chip, and a press hands over the type itself.
  const { value: chosen, onChange } = form.field('contractType');
  return (
    <StepCard step={0} title={t('legal.newRequest')}>
      <FormField
        label={t('legal.create.title')}
        placeholder={t('legal.create.titlePh')}
        {...form.field('title')}
      />
      <FieldFrame label={t('legal.create.contractType')}>
        <Row style={styles.chips}>
          {LEGAL_CONTRACT_TYPES.map((type) => (
            <Chip
              key={type}
              label={i18n.tValue('legal.types.', type)}
              accent={colors.systemIndigo}
              active={type === chosen}
              onPress={() => onChange(type)}
            />
          ))}
        </Row>
      </FieldFrame>
    </StepCard>
  );
}

/**
 * Draws whatever questions the group holds, in the group's order. The key of a question is also
 * the name of its field in the draft, so it must be unique within the form, or two questions would
 * share one answer.
 */
export function QuestionsStep({
  form,
  step,
  group,
}: StepProps & { step: number; group: IntakeGroup }) {
  const { t } = useTranslation();
  return (
    <StepCard step={step} title={t(group.titleKey)} hint={t('legal.create.groupHint')}>
      {group.questions.map((question) => (
        <Question key={question.key} form={form} question={question} />
      ))}
    </StepCard>
  );
}

/**
 * Shows the title as text of its own above the tag and the input, which is why the field gets
 * hideLabel and still receives the same title as its label.
 */
function Question({ form, question }: StepProps & { question: IntakeQuestion }) {
  const { t } = useTranslation();
  const { key, titleKey, hintKey, required } = question;
  // An unanswered question has no value yet, and '' stands in for it. `reveal` is taken out of the
  // rest so that it goes to the frame below and not to FormField with the other props.
  const { value = '', reveal, ...field } = form.field(key);
  // With the question above the field.
  const frame = useRevealed(reveal);
  // Colours both the star and the tag text. Only a required question has the star, but the tag is
  // written out either way, so the difference doesn't rest on colour alone.
  const color = required ? colors.systemOrange : colors.tertiaryLabel;
  return (
    <View ref={frame} style={styles.question}>
      <AppText style={styles.questionTitle}>{t(titleKey)}</AppText>
      <Row style={styles.tag}>
        {required ? <Icon name="star" size={12} color={color} /> : null}
        <AppText style={[styles.tagText, { color }]}>
          {t(required ? 'legal.create.required' : 'legal.create.optional')}
        </AppText>
      </Row>
      <FormField
        hideLabel
        multiline
        label={t(titleKey)}
        hint={t(hintKey)}
        placeholder={t('legal.create.answerPh')}
        value={value}
        {...field}
      />
    </View>
  );
}

/**
 * `busy` and `onStopping` are handed on to the voice capture unchanged; this step doesn't act on
 * them itself.
 */
interface BriefStepProps extends StepProps {
  step: number;
  busy: boolean;
  onStopping: (isStopping: boolean) => void;
}

/**
 * Takes words and voice side by side: the text goes to `briefText`, a finished recording to
 * `voice`. The attached mark is read from the draft and not from the capture, so it still shows
 * when the step is drawn anew with a draft that has a recording.
 */
export function BriefStep({ form, step, busy, onStopping }: BriefStepProps) {
  const { t } = useTranslation();
  return (
    <StepCard step={step} title={t('legal.create.briefTitle')} hint={t('legal.create.briefHint')}>
      <FormField
        hideLabel
        multiline
        label={t('legal.create.briefTitle')}
        placeholder={t('legal.create.briefPh')}
        {...form.field('briefText')}
      />
      <LegalVoiceCapture
        busy={busy}
        onStopping={onStopping}
        onAudio={(voice) => form.change({ voice })}
      />
      {form.draft.voice ? (
        <Row style={styles.attached}>
          <Icon name="checkmark-circle" size={18} color={colors.systemGreen} />
          <AppText style={styles.attachedText}>{t('legal.voice.attached')}</AppText>
        </Row>
      ) : null}
    </StepCard>
  );
}

/**
 * `step` counts from 0. Without a `hint`, or with an empty one, the line below the heading is left
 * out.
 */
interface StepCardProps {
  step: number;
  title: string;
  hint?: string;
  children: ReactNode;
}

/**
 * Shows step + 1, so step 2 has the badge 3. The badge is hidden from screen readers, which find
 * the title as a header instead.
 */
function StepCard({ step, title, hint, children }: StepCardProps) {
  return (
    <FCard style={styles.card}>
      <Row style={styles.head}>
        <View aria-hidden style={styles.badge}>
          <AppText style={styles.number}>{step + 1}</AppText>
        </View>
        <AppText accessibilityRole="header" style={styles.title}>
          {title}
        </AppText>
      </Row>
      {hint ? <AppText style={styles.hint}>{hint}</AppText> : null}
      {children}
    </FCard>
  );
}

/**
 * The flex: 1 of `title` and `attachedText` gives them the width left beside the badge or icon, so
 * long texts wrap within the row. `tagText` has no colour here because Question sets it by whether
 * an answer is required.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.md },
  head: { gap: spacing.sm },
  badge: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: tint(colors.systemIndigo),
  },
  number: {
    ...typography.subhead,
    fontWeight: '800',
    color: colors.systemIndigo,
    textAlign: 'center',
  },
  title: { ...typography.headline, flex: 1, fontWeight: '700' },
  hint: { ...typography.footnote, color: colors.secondaryLabel },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
  question: { gap: 4 },
  questionTitle: { ...typography.subhead, fontWeight: '600' },
  tag: { gap: 4 },
  tagText: { ...typography.caption1, fontWeight: '700' },
  attached: { gap: spacing.xs },
  attachedText: { ...typography.footnote, flex: 1 },
});
