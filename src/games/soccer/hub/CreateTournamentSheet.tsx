import { BottomSheet } from '../../../core/BottomSheet';
import { Button } from '../../../core/Button';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { NumberField } from '../../../core/NumberField';
import { colors } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import { useFiling } from '../../../core/useFiling';
import { useSend } from '../../../core/useSend';
import { api } from '../../../gateway/api';
import { requestOf, type TournamentDraft } from './tournament';

interface CreateTournamentSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Outlives the sheet, so that what was typed is there when it opens again. */
  form: DraftForm<TournamentDraft>;
  reload: () => Promise<void>;
}

export function CreateTournamentSheet({ visible, onClose, ...rest }: CreateTournamentSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('tableSoccer.createTournament')}>
      <Fields onClose={onClose} {...rest} />
    </BottomSheet>
  );
}

function Fields({ onClose, form, reload }: Omit<CreateTournamentSheetProps, 'visible'>) {
  const { t } = useTranslation();
  const { busy, send } = useSend();
  const file = useFiling({
    file: api.createTableSoccerTournament,
    list: api.getTableSoccerTournaments,
    isSame: (filed, { title }) => filed.title === title,
  });
  const handleCreate = async () => {
    const request = requestOf(form.draft);
    if (!request.title || !(await send(() => file(request)))) return;
    form.change({ title: '' });
    onClose();
    await reload();
  };
  return (
    <>
      <FormField
        hideLabel
        label={t('tableSoccer.tournamentTitle')}
        placeholder={t('tableSoccer.tournamentTitle')}
        {...form.field('title')}
      />
      <FieldPairs>
        <NumberField
          label={t('tableSoccer.minPlayers')}
          placeholder={t('tableSoccer.minPlayers')}
          {...form.field('minPlayers')}
        />
        <NumberField
          label={t('tableSoccer.maxPlayers')}
          placeholder={t('tableSoccer.maxPlayers')}
          {...form.field('maxPlayers')}
        />
      </FieldPairs>
      <Button
        accent={colors.systemOrange}
        label={t('common.save')}
        busy={busy}
        disabled={!form.draft.title.trim()}
        onPress={() => void handleCreate()}
      />
      <Button kind="plain" label={t('common.cancel')} onPress={onClose} />
    </>
  );
}
