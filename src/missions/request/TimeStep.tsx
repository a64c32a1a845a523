import { ChoiceField } from '../../core/ChoiceField';
import { DateField } from '../../core/DateField';
import { useTranslation, type TextKey } from '../../core/i18n';
import { TimeField } from '../../core/TimeField';
import { toastError } from '../../core/toast';
import type { RateSnapshot } from '../../gateway/endpoints/missionRequests';
import { missionWindow } from './checks';
import { FieldGroup } from './FieldGroup';
import { HourlyItems } from './HourlyItems';
import { ACCOMMODATIONS, INTERCITY_TRANSPORTS, namedChoices } from './options';
import { EstimateCard, RateCard } from './RateCards';
import { ShebaChoice, type ShebaChoiceProps } from './ShebaChoice';
import type { StepProps } from './steps';

interface TimeStepProps extends Omit<StepProps, 'choices'>, Pick<ShebaChoiceProps, 'shebas'> {
  rate: RateSnapshot | undefined;
}

/** When, how and at what cost. */
export function TimeStep({ draft, change, rate, shebas }: TimeStepProps) {
  const { t } = useTranslation();
  const { startDate, endDate } = draft;
  const isHourly = draft.missionType === 'hourly';
  const { first, last } = missionWindow();
  const sheet = { closeLabel: t('missionDetail.close') };

  return (
    <>
      <FieldGroup
        title={t('missionCreate.sectionDate')}
        note={t(
          isHourly ? 'missionCreate.hourlySingleDayHint' : 'missionCreate.dailyFixedHoursHint',
        )}
      >
        <DateField
          hideLabel
          label={t('missionCreate.startDate')}
          placeholder={t('missionCreate.startDate')}
          value={startDate}
          onChange={(day) => change({ startDate: day })}
          minDate={first}
          maxDate={last}
        />
        <DateField
          hideLabel
          label={t('missionCreate.endDate')}
          placeholder={t('missionCreate.endDate')}
          value={endDate}
          onChange={(day) => change({ endDate: day })}
          minDate={startDate > first ? startDate : first}
          maxDate={last}
          disabled={isHourly}
        />
      </FieldGroup>

      {isHourly ? (
        <Hours draft={draft} change={change} />
      ) : (
        <>
          <ChoiceField
            label={t('missionCreate.sectionIntercityTransport')}
            choices={namedChoices(INTERCITY_TRANSPORTS, 'missionCreate.transportOptions.')}
            value={draft.intercityTransportType}
            onChange={(intercityTransportType) => change({ intercityTransportType })}
            sheet={sheet}
          />
          <ChoiceField
            label={t('missionCreate.sectionAccommodationType')}
            choices={namedChoices(ACCOMMODATIONS, 'missionCreate.accommodationOptions.')}
            value={draft.accommodationType}
            onChange={(accommodationType) => change({ accommodationType })}
            sheet={sheet}
          />
        </>
      )}

      {rate ? <RateCard rate={rate} /> : null}
      {rate && !isHourly ? <EstimateCard draft={draft} rate={rate} /> : null}
      {rate && isHourly ? (
        <HourlyItems
          rate={rate}
          chosen={draft.hourlyAllowanceItems}
          onChange={(hourlyAllowanceItems) => change({ hourlyAllowanceItems })}
        />
      ) : null}
      <ShebaChoice draft={draft} change={change} shebas={shebas} />
    </>
  );
}

/** The hours of an hourly mission, each chosen on the phone's own clock. */
function Hours({ draft, change }: Pick<StepProps, 'draft' | 'change'>) {
  const { t } = useTranslation();
  const hour = (field: 'workHoursStart' | 'workHoursEnd', label: TextKey) => (
    <TimeField
      hideLabel
      label={t(label)}
      placeholder={t(label)}
      value={draft[field]}
      onChange={(time) => {
        if (time === '00:00') toastError(t('missionCreate.midnightNotAllowedError'));
        else change({ [field]: time });
      }}
    />
  );
  return (
    <FieldGroup
      title={t('missionCreate.sectionTimeWindow')}
      note={`${t('missionCreate.startLeadHint')}\n${t('missionCreate.managerDeadlineHint')}`}
    >
      {hour('workHoursStart', 'missionCreate.startTime')}
      {hour('workHoursEnd', 'missionCreate.endTime')}
    </FieldGroup>
  );
}
