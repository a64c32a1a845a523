import { StyleSheet, View } from 'react-native';
import { ActionRow } from '../../../core/ActionRow';
import { FSection } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { PathCard } from '../../../core/PathCard';
import { RowCard } from '../../../core/RowCard';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { colors, spacing } from '../../../core/theme';
import { fromLeft } from '../../../core/twoScripts';
import { Icon } from '../../../platform/Icon';
import { shareText } from '../../../platform/share';
import type { TableSoccerLastGoal } from '../hub/keptRecords';
import type { PickerPurpose } from './useLineups';

interface TableSoccerMenuProps {
  lastGoal: TableSoccerLastGoal | null;
  /** Opens the choice of lineups. */
  onPick: (purpose: PickerPurpose) => void;
}

export function TableSoccerMenu({ lastGoal, onPick }: TableSoccerMenuProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const padding = useContentPadding();
  const chevron = <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />;
  const share = ({ score }: TableSoccerLastGoal) => {
    const told = fromLeft(`${score?.home ?? 0}-${score?.away ?? 0}`);
    // Leaving the sheet is no failure to speak of.
    void shareText(t('tableSoccer.shareGoal', { score: told })).catch(() => {});
  };

  return (
    <ScreenScrollLayout
      lead={{
        title: t('tableSoccer.title'),
        subtitle: t('tableSoccer.menuSubtitle'),
        icon: 'football',
      }}
      contentContainerStyle={padding}
    >
      <FSection title={t('tableSoccer.playSection')} accent={colors.systemGreen} />
      <View style={styles.modes}>
        <PathCard
          icon="person"
          title={t('tableSoccer.soloPlay')}
          hint={t('tableSoccer.modeCpuSub')}
          color={colors.systemGreen}
          onPress={() => onPick('solo')}
        />
        <PathCard
          icon="people"
          title={t('tableSoccer.localPlay')}
          hint={t('tableSoccer.modeLocalSub')}
          color={colors.systemOrange}
          onPress={() => onPick('local')}
        />
      </View>
      <FSection title={t('tableSoccer.moreSection')} accent={colors.systemGreen} />
      <RowCard>
        <ActionRow
          icon="options-outline"
          title={t('tableSoccer.gameSettings')}
          color={colors.secondaryLabel}
          onPress={() => onPick('settings')}
        >
          {chevron}
        </ActionRow>
        {lastGoal ? (
          <ActionRow
            divided
            icon="share-social-outline"
            title={t('tableSoccer.shareLastGoal')}
            color={colors.systemTeal}
            onPress={() => share(lastGoal)}
          />
        ) : null}
      </RowCard>
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({ modes: { gap: spacing.sm } });
