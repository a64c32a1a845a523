import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { Chip } from '../../../core/Chip';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { added } from '../../../core/proofs';
import { Row } from '../../../core/Row';
import { colors, spacing } from '../../../core/theme';
import { api } from '../../../gateway/api';
import type { CourtList } from '../../../gateway/endpoints/legal';
import { pickPage } from './photo';
import type { Writing } from './useRequest';

export const COURT_LISTS: readonly CourtList[] = [
  'expenses',
  'documents',
  'filings',
  'hearings',
  'rulings',
];

const EMPTY = { title: '', note: '' };

/** Adds something to the case; a photo of it may come along. */
export function CourtItemForm({ id, busy, busyKey, run }: Writing) {
  const { t } = useTranslation();
  const [list, setList] = useState<CourtList>('documents');
  const [item, setItem] = useState(EMPTY);
  const { title, note } = item;
  const add = async () => {
    const words = { title: title.trim(), note: note.trim() };
    const isAdded = await run({
      key: 'courtItem',
      request: async () => api.addLegalCourtItem(id, list, { ...words, ...(await pickPage()) }),
      proof: added(
        ({ court }) => court?.[list],
        { list, ...words },
        (kept, sent) => kept.title === sent.title && (kept.note ?? '') === sent.note,
      ),
    });
    // What was typed meanwhile is the next item.
    if (isAdded) setItem((now) => (now === item ? EMPTY : now));
  };
  return (
    <View style={styles.form}>
      <Row style={styles.chips}>
        {COURT_LISTS.map((one) => (
          <Chip
            key={one}
            accent={colors.systemIndigo}
            label={t(`legal.court.${one}`)}
            active={one === list}
            onPress={() => setList(one)}
          />
        ))}
      </Row>
      <FormField
        hideLabel
        label={t('legal.court.itemTitle')}
        placeholder={t('legal.court.itemTitle')}
        value={title}
        onChange={(text) => setItem({ ...item, title: text })}
      />
      <FormField
        hideLabel
        multiline
        label={t('legal.court.itemNote')}
        placeholder={t('legal.court.itemNote')}
        note={t('legal.court.photoHint')}
        value={note}
        onChange={(text) => setItem({ ...item, note: text })}
      />
      <Button
        kind="tinted"
        accent={colors.systemIndigo}
        icon="add"
        label={t('legal.court.addItem')}
        busy={busyKey === 'courtItem'}
        disabled={busy || !title.trim()}
        onPress={() => void add()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: spacing.sm, paddingTop: spacing.xs },
  chips: { flexWrap: 'wrap', gap: spacing.xs },
});
