import { ChoiceField } from '../../core/ChoiceField';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { FieldGroup } from './FieldGroup';
import { DEPARTMENTS, namedChoices } from './options';
import type { StepProps } from './steps';

/** For whom, from where, to where and what about. */
export function DestinationStep({ draft, change, choices }: StepProps) {
  const { t } = useTranslation();
  const sheet = { closeLabel: t('missionDetail.close') };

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
        value={draft.organizationId}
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
        province={draft.originProvince}
        city={draft.originCity}
        onChange={(originProvince, originCity) => change({ originProvince, originCity })}
      />
      <PlaceFields
        title={t('missionCreate.sectionDestination')}
        provinceLabel={t('missionCreate.province')}
        cityLabel={t('missionCreate.city')}
        choices={choices}
        province={draft.province}
        city={draft.city}
        onChange={(province, city) => change({ province, city })}
      />

      <FormField
        label={t('missionCreate.sectionSubject')}
        placeholder={t('missionCreate.subjectPlaceholder')}
        value={draft.subject}
        onChange={(subject) => change({ subject })}
      />
      <ChoiceField
        label={t('missionCreate.sectionDepartment')}
        placeholder={t('missionCreate.departmentPlaceholder')}
        choices={namedChoices(DEPARTMENTS, 'missionCreate.departments.')}
        value={draft.department}
        onChange={(department) => change({ department })}
        sheet={sheet}
      />
    </>
  );
}

interface PlaceFieldsProps extends Pick<StepProps, 'choices'> {
  title: string;
  provinceLabel: string;
  cityLabel: string;
  province: string;
  city: string;
  onChange: (province: string, city: string) => void;
}

/** A city out of those of its province. */
function PlaceFields({
  title,
  provinceLabel,
  cityLabel,
  choices: { provinces, citiesOf },
  province,
  city,
  onChange,
}: PlaceFieldsProps) {
  const { t } = useTranslation();
  const sheet = { closeLabel: t('missionDetail.close') };
  return (
    <FieldGroup title={title}>
      <ChoiceField
        hideLabel
        label={provinceLabel}
        placeholder={provinceLabel}
        choices={provinces}
        value={province}
        onChange={(chosen) => onChange(chosen, '')}
        sheet={sheet}
      />
      <ChoiceField
        hideLabel
        label={cityLabel}
        placeholder={cityLabel}
        choices={citiesOf(province)}
        value={city}
        onChange={(chosen) => onChange(province, chosen)}
        disabled={!province}
        sheet={sheet}
      />
    </FieldGroup>
  );
}
