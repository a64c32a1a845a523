/*
 * Draws the second step of the mission form: the days, then hours or transport and stay, then what
 * the destination pays, and last the account for the money. The mission type picks the branch, and
 * one rate feeds either the claimed items of an hourly mission or the estimate of a daily one. The
 * answers live in the shared `form`; only a refused midnight is kept here, in `Hours`.
 */
import { useState } from 'react';
import { ChoiceField } from '../../core/ChoiceField';
import { DateField } from '../../core/DateField';
import { FieldFrame } from '../../core/FieldFrame';
import { useTranslation, type TextKey } from '../../core/i18n';
import { NotLoaded } from '../../core/LoadedPart';
import { colors } from '../../core/theme';
import { TimeField } from '../../core/TimeField';
import { missionWindow } from './checks';
import { FieldGroup } from './FieldGroup';
import { HourlyItems } from './HourlyItems';
import { ACCOMMODATIONS, INTERCITY_TRANSPORTS, namedChoices } from './options';
import { EstimateCard, RateCard } from './RateCards';
import { ShebaChoice } from './ShebaChoice';
import type { StepProps } from './steps';

interface TimeStepProps extends Pick<StepProps, 'form'> {
  /** Brings what the destination pays into sight whenever it changes. */
  revealRate: number | undefined;
}

/** When, how and at what cost. */
export function TimeStep({ form, revealRate }: TimeStepProps) {
  const { t } = useTranslation();
  // `rate.data` has three cases below: a rate draws the cards, `undefined` draws the `NotLoaded`
  // notice that `revealRate` can bring into view, and `null` draws nothing.
  const { draft, field, rate } = form;
  // Also the earliest end day, if it is later than `first`. With a window from '2024-05-01' and a
  // start of '2024-05-04', the end can be chosen from '2024-05-04'. An empty start sorts before
  // any day, so `first` applies.
  const { startDate } = draft;
  // Also locks the end day, which can be chosen here only for a daily mission.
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
          {...field('startDate')}
          minDate={first}
          maxDate={last}
        />
        <DateField
          hideLabel
          label={t('missionCreate.endDate')}
          placeholder={t('missionCreate.endDate')}
          {...field('endDate')}
          minDate={startDate > first ? startDate : first}
          maxDate={last}
          disabled={isHourly}
        />
      </FieldGroup>

      {isHourly ? (
        <Hours form={form} />
      ) : (
        <>
          <ChoiceField
            label={t('missionCreate.sectionIntercityTransport')}
            choices={namedChoices(INTERCITY_TRANSPORTS, 'missionCreate.transportOptions.')}
            {...field('intercityTransportType')}
            sheet={sheet}
          />
          <ChoiceField
            label={t('missionCreate.sectionAccommodationType')}
            choices={namedChoices(ACCOMMODATIONS, 'missionCreate.accommodationOptions.')}
            value={draft.accommodationType}
            onChange={form.chooseStay}
            sheet={sheet}
          />
        </>
      )}

      {rate.data ? (
        <>
          <RateCard rate={rate.data} />
          {isHourly ? (
            <HourlyItems rate={rate.data} {...field('hourlyAllowanceItems')} />
          ) : (
            <EstimateCard draft={draft} rate={rate.data} />
          )}
        </>
      ) : rate.data === undefined ? (
        <FieldFrame label={t('missionCreate.sectionRate')} reveal={revealRate}>
          <NotLoaded loaded={rate} accent={colors.systemOrange} />
        </FieldFrame>
      ) : null}
      <ShebaChoice form={form} />
    </>
  );
}

/** The hours of an hourly mission, each chosen on the phone's own clock. */
function Hours({ form: { change, field } }: Pick<StepProps, 'form'>) {
  const { t } = useTranslation();
  // Names the field whose last pick was midnight. The two fields share it, so a new pick in one
  // also clears the refusal of the other.
  const [refused, setRefused] = useState<string>();
  // Called as a plain function. As a component defined in here it would be a new type on each
  // render, and React would mount the field anew.
  const hour = (name: 'workHoursStart' | 'workHoursEnd', label: TextKey) => {
    const hours = field(name);
    return (
      <TimeField
        hideLabel
        label={t(label)}
        placeholder={t(label)}
        {...hours}
        error={refused === name ? t('missionCreate.midnightNotAllowedError') : hours.error}
        onChange={(time) => {
          // Midnight isn't written to the draft: picking 00:00 over 08:30 keeps 08:30 and shows
          // the error, until another time is picked.
          const isMidnight = time === '00:00';
          setRefused(isMidnight ? name : undefined);
          if (!isMidnight) change({ [name]: time });
        }}
      />
    );
  };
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
