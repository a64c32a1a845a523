import { ChoiceSheet } from '../../core/ChoiceSheet';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { useSearch } from '../../core/useSearch';
import { api } from '../../gateway/api';
import { displayUser, orgsLabel, recipientOf, type RecipientItem } from '../letter';

interface RecipientSearchModalProps {
  onClose: () => void;
  onSelect: (recipient: RecipientItem) => void;
  chosen: readonly RecipientItem[];
  /** Who isn't offered. */
  excludeIds: readonly string[];
}

/** Finds a colleague to write to. */
export function RecipientSearchModal({
  onClose,
  onSelect,
  chosen,
  excludeIds,
}: RecipientSearchModalProps) {
  const { t } = useTranslation();
  const { query, setQuery, found } = useSearch(async (q) => {
    const { data } = await api.getCorrespondenceRecipients({ q, pageSize: 40 });
    return listOf(data);
  });
  const offered = found.data?.filter(({ _id }) => !excludeIds.includes(String(_id)));
  return (
    <ChoiceSheet
      visible
      onClose={onClose}
      title={t('correspondence.pickRecipient')}
      search={{
        query,
        onChange: setQuery,
        placeholder: t('correspondence.searchRecipient'),
      }}
      empty={t('correspondence.noRecipients')}
      choices={{
        ...found,
        data: offered?.map((user) => ({
          id: String(user._id),
          label: ownWords(displayUser(user)),
          detail: ownWords(orgsLabel(user)),
        })),
      }}
      chosen={chosen.map(({ _id }) => _id)}
      onChoose={(id) => {
        const user = offered?.find(({ _id }) => String(_id) === id);
        if (user) onSelect(recipientOf(user));
      }}
    />
  );
}
