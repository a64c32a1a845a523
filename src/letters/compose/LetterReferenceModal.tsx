import { ChoiceSheet } from '../../core/ChoiceSheet';
import { formatDateTimeJalali } from '../../core/dates';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { ownWords } from '../../core/ownWords';
import { useSearch } from '../../core/useSearch';
import { api } from '../../gateway/api';
import type { LetterReferenceItem } from '../../gateway/endpoints/correspondence';

interface LetterReferenceModalProps {
  onClose: () => void;
  onSelect: (letter: LetterReferenceItem) => void;
}

/** Finds an archived letter to refer to. */
export function LetterReferenceModal({ onClose, onSelect }: LetterReferenceModalProps) {
  const { t } = useTranslation();
  const { query, setQuery, found } = useSearch(async (q) =>
    listOf((await api.searchCorrespondenceReferences({ q })).data),
  );
  return (
    <ChoiceSheet
      visible
      onClose={onClose}
      title={t('correspondence.referenceLabel')}
      search={{
        query,
        onChange: setQuery,
        placeholder: t('correspondence.searchReference'),
      }}
      empty={t('correspondence.noReferences')}
      choices={{
        ...found,
        data: found.data?.map(({ _id, letterNumber = '', subject, sentAt }) => ({
          id: String(_id),
          label: letterNumber,
          detail: [ownWords(subject), formatDateTimeJalali(sentAt)].filter(Boolean).join('\n'),
        })),
      }}
      onChoose={(id) => {
        const letter = found.data?.find(({ _id }) => String(_id) === id);
        if (letter) onSelect(letter);
      }}
    />
  );
}
