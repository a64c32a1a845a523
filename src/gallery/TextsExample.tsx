/*
 * Shows how the kit draws text: each typography style, words that people wrote in either language,
 * and numbers and dates in the current one. The same mixed Persian and English samples go through
 * plain text, translations, a toast, a banner and a field, so their direction and punctuation can
 * be compared.
 */
import { useState } from 'react';
import { AppText } from '../core/AppText';
import { formatNumber } from '../core/amounts';
import { Button } from '../core/Button';
import { FormField } from '../core/FormField';
import { FCard, FSection } from '../core/cards';
import { formatDate, formatDateTime } from '../core/dates';
import { useTranslation } from '../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { ownWords } from '../core/ownWords';
import { SoftBanner } from '../core/SoftBanner';
import { toastInfo } from '../core/toast';
import { colors, typography } from '../core/theme';

/**
 * Used by position as well as in a loop: the toast takes the Persian sentence at 1 and the banner
 * the English one at 0.
 */
const PEOPLES_WORDS = ['Your request was refused.', 'درخواست شما رد شد.'] as const;
/**
 * The Z fixes this moment in UTC, so a local clock may show another hour: 12:00 at an offset of
 * +3:30.
 */
const INSTANT = '2026-03-21T08:30:00Z';

export function TextsExample() {
  const contentPadding = useContentPadding();
  const { t, i18n } = useTranslation();
  // Starts with both scripts and a closing full stop, whose place depends on the direction the
  // field takes.
  const [typed, setTyped] = useState('سلام Ali.');
  // Object.entries walks typography itself, so a style added to the theme appears here without an
  // edit.
  return (
    <ScreenScrollLayout lead={{ title: 'Texts' }} contentContainerStyle={contentPadding}>
      <FSection title="typography" />
      <FCard>
        {Object.entries(typography).map(([name, style]) => (
          <AppText key={name} style={style}>{`${name} نمونهٔ متن`}</AppText>
        ))}
      </FCard>
      <FSection
        title="ownWords"
        hint="For what people and the gateway wrote; t does it to its values"
      />
      <FCard>
        {PEOPLES_WORDS.map((words) => (
          <AppText key={words}>{words}</AppText>
        ))}
        <AppText>{`${ownWords('حسین احمدی (HR)')} · ${ownWords('Leila')} · 3`}</AppText>
        <AppText>{t('page.notificationBody', { name: 'حسین احمدی' })}</AppText>
        <AppText>{t('page.notificationBody', { name: 'Leila (HR)' })}</AppText>
        <AppText>{ownWords('فایل PDF را فرستادم.\nPlease check it, علی.')}</AppText>
        <Button kind="tinted" label="toast" onPress={() => toastInfo(PEOPLES_WORDS[1])} />
        <SoftBanner icon="chatbox-outline" color={colors.systemBlue} text={PEOPLES_WORDS[0]} />
        <FormField hideLabel label="field" value={typed} onChange={setTyped} />
      </FCard>
      <FSection title="formatNumber, formatDate" />
      <FCard>
        <AppText>{formatNumber(-1234567.8, i18n.language, 1)}</AppText>
        <AppText>{formatDate(INSTANT, i18n.language)}</AppText>
        <AppText>{formatDateTime(INSTANT, i18n.language)}</AppText>
      </FCard>
    </ScreenScrollLayout>
  );
}
