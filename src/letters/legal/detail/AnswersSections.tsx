import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FCard } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { ownWords } from '../../../core/ownWords';
import { changed } from '../../../core/proofs';
import { colors, spacing, typography } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { LegalRequest } from '../../../gateway/endpoints/legal';
import { LEGAL_INTAKE_FIELDS } from '../intake';
import { Section } from './Section';
import type { Writing } from './useRequest';

export function IntakeSection({ request: { intake } }: { request: LegalRequest }) {
  const { t } = useTranslation();
  const answered = LEGAL_INTAKE_FIELDS.filter(({ key }) => intake?.[key]);
  if (answered.length === 0) return null;
  return (
    <Section title={t('legal.detail.intake')}>
      <FCard style={styles.card}>
        {answered.map(({ key, titleKey }) => (
          <View key={key}>
            <AppText style={styles.question}>{t(titleKey)}</AppText>
            <AppText style={styles.text}>{ownWords(intake?.[key])}</AppText>
          </View>
        ))}
      </FCard>
    </Section>
  );
}

interface BriefSectionProps {
  request: LegalRequest;
  isTeam: boolean;
  writing: Writing;
}

export function BriefSection({ request, isTeam, writing }: BriefSectionProps) {
  const { t } = useTranslation();
  const { briefText, briefTranscript } = request;
  const { id, busy, busyKey, run } = writing;
  const transcribe = () =>
    run({
      key: 'transcribe',
      request: () => api.transcribeLegalBrief(id),
      proof: changed(
        (now) => now,
        (now) => Boolean(now.briefTranscript),
      ),
    });
  if (!briefText && !briefTranscript) return null;
  return (
    <Section title={t('legal.detail.brief')}>
      <FCard style={styles.card}>
        {briefText ? <AppText style={styles.text}>{ownWords(briefText)}</AppText> : null}
        {briefTranscript ? (
          <AppText style={styles.text}>
            {`${t('legal.detail.transcript')}: ${ownWords(briefTranscript)}`}
          </AppText>
        ) : null}
        {isTeam && !briefTranscript ? (
          <Button
            kind="tinted"
            accent={colors.systemIndigo}
            icon="mic-outline"
            label={t('legal.detail.transcribe')}
            busy={busyKey === 'transcribe'}
            disabled={busy}
            onPress={() => void transcribe()}
          />
        ) : null}
      </FCard>
    </Section>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.sm },
  question: { ...typography.footnote, color: colors.tertiaryLabel },
  text: typography.subhead,
});
