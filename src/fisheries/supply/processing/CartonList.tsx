/*
 * Shows the cartons of a session one page at a time, with a search above and buttons for turning
 * pages below. The search narrows the cartons first, and `cartonPage` then cuts the chosen page
 * out of what was found. When nothing is found, a note takes the place of the buttons.
 */
import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { useTranslation } from '../../../core/i18n';
import { useRevealed } from '../../../core/revealing';
import { Row } from '../../../core/Row';
import { SearchField } from '../../../core/SearchField';
import { colors, typography } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import type { Carton, ProcessingSessionDetail } from '../../../gateway/endpoints/processingRecords';
import { CartonRow } from './CartonRow';
import { cartonPage, findCartons } from './cartons';

interface CartonListProps {
  cartons: readonly Carton[];
  loaded: Loaded<ProcessingSessionDetail>;
}

export function CartonList({ cartons, loaded }: CartonListProps) {
  const { t } = useTranslation();
  // Search and page are one state, so a new search goes back to page 1 in the same update.
  const [{ search, chosen }, setView] = useState({ search: '', chosen: 1 });
  // Counts page turns and is undefined until the first one. Typing a search leaves it alone, so
  // `useRevealed` gets a new value from page turns only.
  const [turns, setTurns] = useState<number>();
  const top = useRevealed(turns);
  const found = useMemo(() => findCartons(cartons, search), [cartons, search]);
  // `page` is the page really shown and may differ from `chosen`, so the buttons count from
  // `page`.
  const { page, pages, from, to, total, shown } = cartonPage(found, chosen);
  const turnTo = (next: number) => {
    setView({ search, chosen: next });
    setTurns((turns ?? 0) + 1);
  };
  return (
    <>
      <View ref={top}>
        <SearchField
          placeholder={t('processing.searchCarton')}
          value={search}
          onChange={(text) => setView({ search: text, chosen: 1 })}
        />
      </View>
      {shown.map((carton) => (
        <CartonRow key={carton._id} carton={carton} loaded={loaded} />
      ))}
      {total === 0 ? (
        <AppText style={styles.none}>{t('processing.noCartons')}</AppText>
      ) : (
        <Row style={styles.pager}>
          <Button
            kind="plain"
            accent={F_ACCENT}
            label={t('processing.pagePrev')}
            disabled={page === 1}
            onPress={() => turnTo(page - 1)}
          />
          <AppText style={styles.place}>{t('processing.pageInfo', { from, to, total })}</AppText>
          <Button
            kind="plain"
            accent={F_ACCENT}
            label={t('processing.pageNext')}
            disabled={page === pages}
            onPress={() => turnTo(page + 1)}
          />
        </Row>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  none: { ...typography.subhead, color: colors.secondaryLabel },
  pager: { justifyContent: 'space-between' },
  place: { ...typography.footnote, flex: 1, textAlign: 'center' },
});
