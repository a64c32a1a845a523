import { StyleSheet, View } from 'react-native';
import { Button } from '../../../core/Button';
import { F_ACCENT, FCard } from '../../../core/cards';
import { ChoiceField } from '../../../core/ChoiceField';
import { FormField } from '../../../core/FormField';
import { FormFocusProvider } from '../../../core/formFocus';
import { useTranslation } from '../../../core/i18n';
import { useLeaveScreen } from '../../../core/navigation/useLeaveScreen';
import { added } from '../../../core/proofs';
import { ScreenScrollLayout, useContentPadding } from '../../../core/ScreenScrollLayout';
import { spacing } from '../../../core/theme';
import { useLastingDraft } from '../../../core/useLastingDraft';
import { useWrite } from '../../../core/useWrite';
import { readAtPress, type FormTries } from '../../../core/writeOnce';
import { api } from '../../../gateway/api';
import { WATER_SOURCES } from '../../domain/options';
import { savedTexts } from '../../kit/savedTexts';
import { EMPTY_FARM, farmsNamed, isSameFarm } from './newFarm';

/** By the tries of a form: a farm whose answer was lost may have been renamed since. */
const triedNames = new WeakMap<FormTries, readonly string[]>();

/** Registers a farm with what is known of it on the phone, and asks for its tonnage next. */
export function FisheriesFarmNewScreen() {
  const { t, i18n } = useTranslation();
  const contentPadding = useContentPadding();
  const { goBack, returnTo, replaceWithAll } = useLeaveScreen();
  const { draft, field, check, tries } = useLastingDraft('farm', EMPTY_FARM, ({ name }) => ({
    name: !name.trim() && 'fisheries.farmNameRequired',
  }));
  const names = () => triedNames.get(tries) ?? [];
  const { busy, write } = useWrite(
    'farms',
    readAtPress(() => farmsNamed(names())),
  );

  const save = async () => {
    if (!check()) return;
    triedNames.set(tries, [...new Set([...names(), draft.name.trim()])]);
    const farm = { ...draft, ponds: [] };
    const written = await write({
      tries,
      request: () => api.createFisheriesFarm(farm),
      correct: (id) => api.updateFisheriesFarm(id, draft),
      proof: added((now) => now, farm, isSameFarm),
      ...savedTexts(),
    });
    if (!written) return;
    const farmId = written.id;
    if (!farmId) returnTo('FisheriesFarms');
    else {
      replaceWithAll(
        { name: 'FisheriesFarm', params: { farmId } },
        { name: 'FisheriesTonnageForm', params: { farmId } },
      );
    }
  };

  const province = t('fisheries.fields.province');
  const city = t('fisheries.fields.city');
  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{
        title: t('fisheries.addFarm'),
        subtitle: t('fisheries.createLead'),
        icon: 'add-circle-outline',
        accent: F_ACCENT,
      }}
      contentContainerStyle={contentPadding}
    >
      <FormFocusProvider>
        <FCard style={styles.card}>
          <FormField
            label={t('fisheries.fields.name')}
            placeholder={t('fisheries.farmNamePlaceholder')}
            disabled={busy}
            {...field('name')}
          />
          <FormField
            label={t('fisheries.fields.ownerName')}
            placeholder="—"
            disabled={busy}
            {...field('ownerName')}
          />
          <FormField
            label={t('fisheries.fields.ownerPhone')}
            placeholder="—"
            keyboardType="phone-pad"
            disabled={busy}
            {...field('ownerPhone')}
          />
          <FormField
            label={province}
            placeholder={province}
            disabled={busy}
            {...field('province')}
          />
          <FormField label={city} placeholder={city} disabled={busy} {...field('city')} />
          <ChoiceField
            label={t('fisheries.waterSource')}
            placeholder={t('fisheries.selectWaterSource')}
            choices={WATER_SOURCES.map((id) => ({
              id,
              label: i18n.tValue('fisheries.water.', id),
            }))}
            disabled={busy}
            {...field('waterSource')}
          />
          <View style={styles.buttons}>
            <Button
              label={t('fisheries.saveFarm')}
              accent={F_ACCENT}
              busy={busy}
              onPress={() => void save()}
            />
            <Button kind="plain" label={t('common.cancel')} disabled={busy} onPress={goBack} />
          </View>
        </FCard>
      </FormFocusProvider>
    </ScreenScrollLayout>
  );
}

const styles = StyleSheet.create({
  card: { gap: spacing.md, marginTop: spacing.sm },
  buttons: { gap: spacing.xs },
});
