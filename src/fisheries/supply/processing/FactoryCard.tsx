/*
 * Draws one factory of the list as a card that opens it, edits it or deletes it. Opening and
 * editing only navigate, passing the factory's id on, while deletion happens here and works on the
 * loaded list that the card receives from its parent. After confirmation one write sends the
 * request, looks for the factory in the list by id and shows the list without it.
 */
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../core/AppText';
import { Button } from '../../../core/Button';
import { F_ACCENT } from '../../../core/cards';
import { useNavigationDirection } from '../../../core/direction';
import { useTranslation } from '../../../core/i18n';
import { isSameId } from '../../../core/idOf';
import { IconRow } from '../../../core/IconRow';
import { useMainNavigation } from '../../../core/navigation/MainRoutes';
import { confirmRemoval } from '../../../core/confirm';
import { ownWords } from '../../../core/ownWords';
import { removed } from '../../../core/proofs';
import { RowCard } from '../../../core/RowCard';
import { colors, typography } from '../../../core/theme';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { ProcessingFactory } from '../../../gateway/endpoints/processingRecords';
import { ifThere } from '../../../gateway/failures';
import { Icon } from '../../../platform/Icon';
import { CardButtons } from './CardButtons';

interface FactoryCardProps {
  factory: ProcessingFactory;
  /**
   * The list that this factory belongs to; a delete is checked against it and shown in it.
   */
  factories: Loaded<readonly ProcessingFactory[]>;
}

export function FactoryCard({ factory, factories }: FactoryCardProps) {
  const { t } = useTranslation();
  const { navChevronName } = useNavigationDirection();
  const navigation = useMainNavigation();
  // `busy` covers the delete below: it marks the delete button and disables the edit button, so
  // the form can't be opened from here for a factory that is being removed.
  const { busy, write } = useWrite('factory', factories);
  const { _id: factoryId, name, code } = factory;

  // Only asks. The write sits in the callback, so nothing is sent until the user confirms. A
  // factory without a name appears as a dash in the question.
  const askToDelete = () =>
    confirmRemoval(t('processing.confirmDeleteFactory', { name: name || '—' }), () =>
      write({
        key: factoryId,
        request: () => ifThere(api.deleteProcessingFactory(factoryId)),
        proof: removed((all) => all.find(({ _id }) => isSameId(_id, factoryId))),
        done: t('processing.factoryDeleted'),
        failed: t('processing.saveError'),
        // Matches by id, not by name or position, so two factories of the same name aren't
        // confused and the rest keep their order.
        show: (all) => all.filter(({ _id }) => !isSameId(_id, factoryId)),
      }),
    );

  // The spoken label joins name and code and drops an empty code: "North" with "NR" reads "North.
  // NR", and without a code just "North". The name also goes along as a route parameter, which
  // gives the next screen a title before its own load is done.
  return (
    <RowCard>
      <IconRow
        large
        icon="business-outline"
        color={F_ACCENT}
        label={[name || t('processing.untitled'), code].filter(Boolean).join('. ')}
        onPress={() => navigation.navigate('ProcessingFactory', { factoryId, name })}
      >
        <View style={styles.texts}>
          <AppText style={styles.name}>{ownWords(name) || t('processing.untitled')}</AppText>
          <AppText style={styles.code}>{code || '—'}</AppText>
        </View>
        <Icon name={navChevronName} size={18} color={colors.tertiaryLabel} />
      </IconRow>
      <CardButtons>
        <Button
          kind="plain"
          accent={F_ACCENT}
          label={t('processing.edit')}
          subject={name}
          disabled={busy}
          onPress={() => navigation.navigate('ProcessingFactoryForm', { factoryId })}
        />
        <Button
          kind="plain"
          accent={colors.systemRed}
          label={t('common.delete')}
          subject={name}
          busy={busy}
          onPress={askToDelete}
        />
      </CardButtons>
    </RowCard>
  );
}

/**
 * `flex: 1` lets the texts fill the row, which keeps the chevron at its end.
 */
const styles = StyleSheet.create({
  texts: { flex: 1 },
  name: { ...typography.headline, fontWeight: '700' },
  code: { ...typography.footnote, color: colors.secondaryLabel },
});
