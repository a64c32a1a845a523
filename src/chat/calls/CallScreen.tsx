/*
 * Lists the colleagues and lets the user ring one of them. The search text and the filtered list
 * come from one hook and the ringing from another, while the error is read from the shared call
 * engine, so a failed call shows above the list. Pressing a row's button hands the colleague's id
 * and label to the ringing hook.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../core/i18n';
import { IconButton } from '../../core/IconButton';
import { ListScreen } from '../../core/ListScreen';
import { SearchField } from '../../core/SearchField';
import { SoftBanner } from '../../core/SoftBanner';
import { colors, spacing, tint } from '../../core/theme';
import { ColleagueRow } from '../begin/ColleagueRow';
import { colleagueLabel, useCompanyColleagues } from '../begin/useCompanyColleagues';
import { useCall } from './CallProvider';
import { useStartCall } from './useStartCall';

/** The colleagues, each with a button that rings them. */
export function CallScreen() {
  const { t } = useTranslation();
  const { error } = useCall();
  const { query, setQuery, found } = useCompanyColleagues();
  // `canRing` switches the buttons of all rows together, whereas `callingId` marks as busy just
  // the row whose `userId` equals it.
  const { callingId, canRing, ring } = useStartCall();
  return (
    <ListScreen
      lead={{
        title: t('call.title'),
        subtitle: t('call.headerSubtitle'),
        icon: 'call-outline',
        accent: colors.systemGreen,
      }}
      fixed={
        <>
          <SearchField value={query} onChange={setQuery} placeholder={t('chat.searchColleagues')} />
          {error ? (
            <SoftBanner urgent icon="alert-circle-outline" color={colors.systemRed} text={error} />
          ) : null}
        </>
      }
      list={found}
      keyOf={({ userId }) => userId}
      row={(colleague) => {
        const { userId, phone } = colleague;
        // The same label goes into the row, the button's spoken text and the call itself, so the
        // name stays the one that was pressed.
        const name = colleagueLabel(colleague);
        return (
          <ColleagueRow
            name={name}
            detail={phone}
            end={
              <IconButton
                icon="call"
                color={colors.systemGreen}
                label={t('call.callColleague', { name })}
                disabled={!canRing}
                busy={callingId === userId}
                onPress={() => void ring({ userId, name })}
                style={styles.ring}
              />
            }
          />
        );
      }}
      empty={{ label: t('call.noUsers') }}
    />
  );
}

/**
 * Half the minimum touch target as radius turns a square button of that size into a circle.
 */
const styles = StyleSheet.create({
  ring: {
    borderRadius: spacing.minTouchTarget / 2,
    backgroundColor: tint(colors.systemGreen),
  },
});
