/*
 * A bottom sheet with the form for a new tournament: its title and its numbers of players. Saving
 * turns the caller's draft into a request and sends it through useWrite, with a proof that looks
 * for the new entry among the tournaments. On success the title is emptied and the sheet closes;
 * otherwise it stays open with the draft as it was.
 */
import { BottomSheet } from '../../../core/BottomSheet';
import { Button } from '../../../core/Button';
import { FieldPairs } from '../../../core/FieldPairs';
import { FormField } from '../../../core/FormField';
import { useTranslation } from '../../../core/i18n';
import { NumberField } from '../../../core/NumberField';
import { added } from '../../../core/proofs';
import { colors } from '../../../core/theme';
import type { DraftForm } from '../../../core/useDraft';
import type { Loaded } from '../../../core/useLoad';
import { useWrite } from '../../../core/useWrite';
import { api } from '../../../gateway/api';
import type { TableSoccerTournament } from '../../../gateway/endpoints/games';
import { requestOf, type TournamentDraft } from './tournament';

interface CreateTournamentSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Outlives the sheet, so that what was typed is there when it opens again. */
  form: DraftForm<TournamentDraft>;
  tournaments: Loaded<readonly TableSoccerTournament[]>;
}

export function CreateTournamentSheet({ visible, onClose, ...rest }: CreateTournamentSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} onClose={onClose} title={t('tableSoccer.createTournament')}>
      <Fields onClose={onClose} {...rest} />
    </BottomSheet>
  );
}

function Fields({ onClose, form, tournaments }: Omit<CreateTournamentSheetProps, 'visible'>) {
  const { t } = useTranslation();
  const { write, busy } = useWrite('new tournament', tournaments);
  const handleCreate = async () => {
    // Built once, before the wait, so that what is sent and what the proof compares are the same,
    // even if the draft changes meanwhile.
    const request = requestOf(form.draft);
    // The save button is already off while the draft's title is blank; here the title of the
    // request itself is tested, and form.check() runs only if there is one.
    if (!request.title || !form.check()) return;
    // The proof recognises the new tournament by its title, which must equal the one in the
    // request.
    const created = await write({
      request: () => api.createTableSoccerTournament(request),
      proof: added(
        (now) => now,
        request,
        (one, { title }) => one.title === title,
      ),
    });
    if (!created) return;
    // The form outlives the sheet, so without this the title just saved would be there at the next
    // opening. The numbers of players are left out of the change.
    form.change({ title: '' });
    onClose();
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
