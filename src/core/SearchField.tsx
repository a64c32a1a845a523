import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '../platform/Icon';
import { buttonA11y } from './a11y';
import { FormField } from './FormField';
import { useTranslation } from './i18n';
import { ownText } from './ownText';
import { colors, spacing } from './theme';

interface SearchFieldProps {
  value: string;
  onChange: (query: string) => void;
  /** What is searched for; "Search…" when absent. */
  placeholder?: string;
  autoFocus?: boolean;
}

export function SearchField({
  value,
  onChange,
  placeholder = ownText(['جستجو…', 'Search…']),
  autoFocus,
}: SearchFieldProps) {
  const { t } = useTranslation();
  return (
    <FormField
      hideLabel
      label={placeholder}
      placeholder={placeholder}
      value={value}
      onChange={onChange}
      autoCorrect={false}
      returnKeyType="search"
      skipFocusChain
      autoFocus={autoFocus}
      end={
        value ? (
          <Pressable
            {...buttonA11y(t('common.delete'))}
            onPress={() => onChange('')}
            style={styles.end}
          >
            <Icon name="close-circle" size={20} color={colors.tertiaryLabel} />
          </Pressable>
        ) : (
          <View style={styles.end}>
            <Icon name="search" size={18} color={colors.tertiaryLabel} />
          </View>
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  end: {
    width: spacing.minTouchTarget,
    height: spacing.minTouchTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
