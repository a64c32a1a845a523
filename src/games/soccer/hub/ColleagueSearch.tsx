/*
 * Draws a search field with its button and, below them, the colleagues found. The state stays with
 * the caller, in what useColleagueSearch returned; the keyboard's search key and the button both
 * run the same search from it. The caller also draws the results, so nothing here knows what
 * pressing a colleague does.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { LoadedPart } from '../../../core/LoadedPart';
import { SideBySide } from '../../../core/SideBySide';
import { colors, spacing, typography } from '../../../core/theme';
import type { TableSoccerColleague } from '../../../gateway/endpoints/games';
import type { useColleagueSearch } from './useColleagueSearch';

interface ColleagueSearchProps {
  /**
   * Held by the caller so that it can act on the search too, as the challenges screen does by
   * clearing it after a challenge is sent.
   */
  colleagues: ReturnType<typeof useColleagueSearch>;
  /**
   * Handed straight to map, so the element it returns must carry its own key.
   */
  row: (colleague: TableSoccerColleague) => React.ReactNode;
}

export function ColleagueSearch({ colleagues, row }: ColleagueSearchProps) {
  const { t } = useTranslation();
  // An empty list alone doesn't bring up the words for no colleagues: without hasSearched it draws
  // nothing.
  const { text, setText, search, hasSearched, found } = colleagues;
  return (
    <View style={styles.search}>
      <SideBySide style={styles.line}>
        <View style={styles.field}>
          <FormField
            hideLabel
            label={t('tableSoccer.searchColleague')}
            placeholder={t('tableSoccer.searchColleague')}
            value={text}
            onChange={setText}
            autoCorrect={false}
            returnKeyType="search"
            onSubmitEditing={search}
            skipFocusChain
          />
        </View>
        <Button kind="tinted" label={t('tableSoccer.search')} onPress={search} />
      </SideBySide>
      <LoadedPart loaded={found}>
        {(colleaguesFound) =>
          hasSearched && colleaguesFound.length === 0 ? (
            <AppText style={styles.none}>{t('tableSoccer.noColleagues')}</AppText>
          ) : (
            colleaguesFound.map(row)
          )
        }
      </LoadedPart>
    </View>
  );
}

const styles = StyleSheet.create({
  search: { gap: spacing.xs, paddingTop: spacing.md },
  line: { gap: spacing.xs },
  field: { flex: 1 },
  none: { ...typography.subhead, color: colors.secondaryLabel, textAlign: 'center' },
});
