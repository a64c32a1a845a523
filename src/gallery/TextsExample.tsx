import { AppText } from '../core/AppText';
import { formatNumber } from '../core/amounts';
import { FCard, FSection } from '../core/cards';
import { formatDate, formatDateTime } from '../core/dates';
import { useTranslation } from '../core/i18n';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { typography } from '../core/theme';

const INSTANT = '2026-03-21T08:30:00Z';

export function TextsExample() {
  const contentPadding = useContentPadding();
  const { i18n } = useTranslation();
  return (
    <ScreenScrollLayout lead={{ title: 'Texts' }} contentContainerStyle={contentPadding}>
      <FSection title="typography" />
      <FCard>
        {Object.entries(typography).map(([name, style]) => (
          <AppText key={name} style={style}>{`${name} نمونهٔ متن`}</AppText>
        ))}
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
