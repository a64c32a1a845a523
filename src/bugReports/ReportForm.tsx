import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../core/a11y';
import { Row } from '../core/Row';
import { AppText } from '../core/AppText';
import { Button } from '../core/Button';
import { FCard } from '../core/cards';
import { Chip } from '../core/Chip';
import { useNavigationDirection } from '../core/direction';
import { FieldFrame } from '../core/FieldFrame';
import { FormField } from '../core/FormField';
import { useTranslation } from '../core/i18n';
import { colors, spacing, typography } from '../core/theme';
import { fromLeft } from '../core/twoScripts';
import type { DraftForm } from '../core/useDraft';
import { Icon } from '../platform/Icon';
import {
  DESCRIPTION_LENGTH,
  REPORT_CATEGORIES,
  TITLE_LENGTH,
  type ReportDraft,
} from './bugReports';

export function FormToggle({ shown, onPress }: { shown: boolean; onPress: () => void }) {
  const { t } = useTranslation();
  const { rowDirection } = useNavigationDirection();
  const label = t(shown ? 'bugReport.hideForm' : 'bugReport.newReport');
  return (
    <Pressable
      {...buttonA11y(label)}
      onPress={onPress}
      style={({ pressed }) => [
        styles.toggle,
        { flexDirection: rowDirection },
        pressed && styles.pressed,
      ]}
    >
      <Icon
        name={shown ? 'chevron-up' : 'add-circle-outline'}
        size={20}
        color={colors.systemOrange}
      />
      <AppText style={styles.toggleText}>{label}</AppText>
    </Pressable>
  );
}

interface ReportFormProps {
  form: DraftForm<ReportDraft>;
  busy: boolean;
  onSubmit: () => void;
}

export function ReportForm({ form, busy, onSubmit }: ReportFormProps) {
  const { t, i18n } = useTranslation();
  return (
    <FCard style={styles.form}>
      <FormField
        label={t('bugReport.fieldTitle')}
        placeholder={t('bugReport.titlePlaceholder')}
        maxLength={TITLE_LENGTH.most}
        {...form.field('title')}
      />
      <FieldFrame label={t('bugReport.fieldCategory')}>
        <Row style={styles.chips}>
          {REPORT_CATEGORIES.map((category) => (
            <Chip
              key={category}
              label={i18n.tValue('bugReport.category.', category)}
              active={form.draft.category === category}
              accent={colors.systemOrange}
              onPress={() => form.change({ category })}
            />
          ))}
        </Row>
      </FieldFrame>
      <FormField
        multiline
        label={t('bugReport.fieldDescription')}
        hint={t('bugReport.descriptionHint')}
        placeholder={t('bugReport.descriptionPlaceholder')}
        maxLength={DESCRIPTION_LENGTH.most}
        note={fromLeft(`${form.draft.description.length} / ${DESCRIPTION_LENGTH.most}`)}
        {...form.field('description')}
      />
      <Button icon="send" label={t('bugReport.submit')} busy={busy} onPress={onSubmit} />
    </FCard>
  );
}

const styles = StyleSheet.create({
  toggle: {
    minHeight: spacing.minTouchTarget,
    alignItems: 'center',
    gap: spacing.xs,
    marginVertical: spacing.xs,
  },
  pressed: { opacity: 0.7 },
  toggleText: { ...typography.callout, fontWeight: '600', color: colors.systemOrange },
  form: { gap: spacing.md },
  chips: { alignItems: 'stretch', flexWrap: 'wrap', gap: spacing.xs },
});
