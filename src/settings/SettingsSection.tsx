import type { ComponentProps, ReactNode } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { ActionRow } from '../core/ActionRow';
import { FSection } from '../core/cards';
import { useNavigationDirection } from '../core/direction';
import { useTranslation } from '../core/i18n';
import { NotRefreshed } from '../core/LoadedPart';
import { RowCard } from '../core/RowCard';
import { colors } from '../core/theme';
import type { LoadStatus } from '../core/useLoad';
import { Icon } from '../platform/Icon';

interface SettingsSectionProps {
  title: string;
  hint?: string;
  /** What the section shows; said above it when that may be out of date. */
  loaded?: LoadStatus<unknown>;
  children: ReactNode;
}

export function SettingsSection({ title, hint, loaded, children }: SettingsSectionProps) {
  return (
    <View>
      <FSection title={title} hint={hint} />
      {loaded ? <NotRefreshed loaded={loaded} /> : null}
      <RowCard>{children}</RowCard>
    </View>
  );
}

interface LinkRowProps extends Omit<ComponentProps<typeof ActionRow>, 'children'> {
  /** A spinner takes the chevron's place; the row can be pressed all the same. */
  loading?: boolean;
}

/** Leads to another screen. */
export function LinkRow({ loading, ...row }: LinkRowProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  return (
    <ActionRow {...row}>
      {loading ? (
        <ActivityIndicator
          size="small"
          color={colors.systemGreen}
          accessibilityLabel={t('common.loading')}
        />
      ) : (
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      )}
    </ActionRow>
  );
}
