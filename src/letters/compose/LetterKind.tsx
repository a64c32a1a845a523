import { FieldFrame } from '../../core/FieldFrame';
import { useTranslation } from '../../core/i18n';
import { listOf } from '../../core/listOf';
import { LoadedPart } from '../../core/LoadedPart';
import { MarkedRow } from '../../core/MarkedRow';
import { ownWords } from '../../core/ownWords';
import { RowCard } from '../../core/RowCard';
import { colors } from '../../core/theme';
import type { DraftForm } from '../../core/useDraft';
import { useLoad } from '../../core/useLoad';
import { api } from '../../gateway/api';
import { URGENCY_OPTIONS, type LetterDraft } from './letterDraft';

/** How urgent a letter is, whether something comes with it, and its subject. */
export function LetterKind({ draft, change }: Pick<DraftForm<LetterDraft>, 'draft' | 'change'>) {
  const { t } = useTranslation();
  const subjects = useLoad(async () => listOf((await api.getCorrespondenceSubjects()).data), {
    once: true,
  });
  return (
    <>
      <FieldFrame label={t('correspondence.urgencyLabel')}>
        <RowCard>
          {URGENCY_OPTIONS.map(({ value, label }, index) => (
            <MarkedRow
              key={value}
              single
              divided={index > 0}
              label={t(label)}
              marked={value === draft.urgency}
              onPress={() => change({ urgency: value })}
            />
          ))}
        </RowCard>
      </FieldFrame>
      <FieldFrame label={t('correspondence.attachmentLabel')}>
        <RowCard>
          <MarkedRow
            label={t('correspondence.hasAttachment')}
            marked={draft.hasAttachment}
            onPress={() => change({ hasAttachment: !draft.hasAttachment })}
          />
        </RowCard>
      </FieldFrame>
      <FieldFrame label={t('correspondence.subject')}>
        <LoadedPart loaded={subjects} accent={colors.systemTeal}>
          {(templates) => (
            <RowCard>
              {templates.map(({ _id, title }, index) => (
                <MarkedRow
                  key={_id}
                  single
                  divided={index > 0}
                  label={ownWords(title)}
                  marked={String(_id) === draft.subjectTemplateId}
                  onPress={() => change({ subjectTemplateId: String(_id) })}
                />
              ))}
            </RowCard>
          )}
        </LoadedPart>
      </FieldFrame>
    </>
  );
}
