/*
 * Draws the first step of the mission form: company, type, origin, destination, subject and
 * department. The fields read and write the shared draft. Where one answer limits another, the
 * handler writes both in a single `change`, so a new province is never paired with a city of the
 * old one. `PlaceFields` draws origin and destination alike and gets only the texts and bindings
 * that differ.
 */
import { ChoiceField } from '../../core/ChoiceField';
import type { FieldProps } from '../../core/FieldFrame';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { FieldGroup } from './FieldGroup';
import { DEPARTMENTS, namedChoices } from './options';
import type { StepProps } from './steps';

/** For whom, from where, to where and what about. */
export function DestinationStep({ form, choices }: StepProps) {
  const { t } = useTranslation();
  const { draft, change, field } = form;
  const sheet = { closeLabel: t('missionDetail.close') };

  // Also resets what belongs to the other type. The next step offers transport and stay only for a
  // daily mission, so hourly sets them to 'online_taxi' and 'none' here; daily empties the claimed
  // items, which only an hourly mission can mark. Going to hourly and back doesn't bring the
  // earlier transport and stay back through this handler.
  const chooseType = (missionType: string) =>
    change(
      missionType === 'hourly'
        ? { missionType, intercityTransportType: 'online_taxi', accommodationType: 'none' }
        : { missionType: 'daily', hourlyAllowanceItems: [] },
    );

  return (
    <>
      <ChoiceField
        label={t('missionCreate.sectionMissionOrganization')}
        placeholder={t('missionCreate.selectMissionOrganization')}
        note={t('missionCreate.missionOrganizationHint')}
        choices={choices.companies}
        text=""
        {...field('organizationId')}
        // Who approves depends on the company.
        onChange={(organizationId) => change({ organizationId, managerId: '' })}
        empty={t('missionCreate.organizationSearchEmpty')}
        sheet={{ ...sheet, searchPlaceholder: t('missionCreate.organizationSearchPlaceholder') }}
      />
      <ChoiceField
        label={t('missionCreate.sectionType')}
        choices={[
          { id: 'daily', label: t('leave.typeDaily') },
          { id: 'hourly', label: t('leave.typeHourly') },
        ]}
        value={draft.missionType}
        onChange={chooseType}
        sheet={sheet}
      />

      <PlaceFields
        title={t('missionCreate.sectionOrigin')}
        provinceLabel={t('missionCreate.originProvince')}
        cityLabel={t('missionCreate.originCity')}
        choices={choices}
        province={{
          ...field('originProvince'),
          // Stands after the spread, so it replaces the handler that `field` supplies. The city
          // goes too, because the cities are looked up by province and the old one may not be
          // among them.
          onChange: (originProvince) => change({ originProvince, originCity: '' }),
        }}
        city={field('originCity')}
      />
      <PlaceFields
        title={t('missionCreate.sectionDestination')}
        provinceLabel={t('missionCreate.province')}
        cityLabel={t('missionCreate.city')}
        choices={choices}
        province={{
          ...field('province'),
          // Empties the destination's city for the same reason; the origin is left alone.
          onChange: (province) => change({ province, city: '' }),
        }}
        city={field('city')}
      />

      <FormField
        label={t('missionCreate.sectionSubject')}
        placeholder={t('missionCreate.subjectPlaceholder')}
        {...field('subject')}
      />
      <ChoiceField
        label={t('missionCreate.sectionDepartment')}
        placeholder={t('missionCreate.departmentPlaceholder')}
        choices={namedChoices(DEPARTMENTS, 'missionCreate.departments.')}
        {...field('department')}
        sheet={sheet}
      />
    </>
  );
}

/**
 * `PlaceFields` sets the label itself, using one text as both label and placeholder.
 */
type PlaceField = Omit<FieldProps<string>, 'label'>;

interface PlaceFieldsProps extends Pick<StepProps, 'choices'> {
  title: string;
  provinceLabel: string;
  cityLabel: string;
  province: PlaceField;
  city: PlaceField;
}

/** A city out of those of its province. */
function PlaceFields({
  title,
  provinceLabel,
  cityLabel,
  choices: { provinces, citiesOf },
  province,
  city,
}: PlaceFieldsProps) {
  const { t } = useTranslation();
  const sheet = { closeLabel: t('missionDetail.close') };
  // Without a province the city field is still drawn, but disabled, so the order of the two
  // answers is plain.
  return (
    <FieldGroup title={title}>
      <ChoiceField
        hideLabel
        label={provinceLabel}
        placeholder={provinceLabel}
        choices={provinces}
        {...province}
        sheet={sheet}
      />
      <ChoiceField
        hideLabel
        label={cityLabel}
        placeholder={cityLabel}
        choices={citiesOf(province.value)}
        {...city}
        disabled={!province.value}
        sheet={sheet}
      />
    </FieldGroup>
  );
}
