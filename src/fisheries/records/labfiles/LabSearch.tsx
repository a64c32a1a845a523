import { Pressable, StyleSheet } from 'react-native';
import { buttonA11y } from '../../../core/a11y';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { Row } from '../../../core/Row';
import { colors, spacing } from '../../../core/theme';
import { Icon, type IconName } from '../../../platform/Icon';

interface LabSearchProps {
  query: string;
  onChange: (query: string) => void;
  onSearch: () => void;
  /** Given while results are on the screen. */
  onLeave?: () => void;
  busy: boolean;
}

/** The service searches, so nothing is sent before the user asks for it. */
export function LabSearch({ query, onChange, onSearch, onLeave, busy }: LabSearchProps) {
  const { t } = useTranslation();
  const label = t('fisheries.labFiles.search');
  return (
    <FormField
      hideLabel
      label={label}
      placeholder={label}
      value={query}
      onChange={onChange}
      autoCorrect={false}
      returnKeyType="search"
      onSubmitEditing={onSearch}
      end={
        <Row>
          {onLeave ? (
            <FieldButton icon="close" label={t('common.delete')} onPress={onLeave} />
          ) : null}
          <FieldButton icon="search-outline" label={label} disabled={busy} onPress={onSearch} />
        </Row>
      }
    />
  );
}

interface FieldButtonProps {
  icon: IconName;
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

function FieldButton({ icon, label, disabled, onPress }: FieldButtonProps) {
  return (
    <Pressable
      {...buttonA11y(label, { disabled })}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
    >
      <Icon name={icon} size={20} color={colors.secondaryLabel} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
