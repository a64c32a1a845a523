/*
 * Draws the fields of an export and reports each change as an object that holds only the changed
 * field. The parent keeps the data and passes it back in exportData. Two pieces of local state
 * bridge the typing: a text or number field in use shows its own text, and its stage stays on
 * screen even if its values are empty for the moment. Both end when the field loses the focus, the
 * stage a little later.
 */
import { useEffect, useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText } from '../../core/AppText';
import { FSection } from '../../core/cards';
import { ChoiceField } from '../../core/ChoiceField';
import type { Choices } from '../../core/ChoiceSheet';
import { FormField } from '../../core/FormField';
import { useTranslation } from '../../core/i18n';
import { NumberField } from '../../core/NumberField';
import { colors, spacing, typography } from '../../core/theme';
import type { LoadStatus } from '../../core/useLoad';
import type { PmCardExport } from '../../gateway/endpoints/projectManagement';
import { kilograms } from '../kilograms';
import { noonOf } from './cardForm';
import { DayField } from './DayField';
import { EXPORT_STAGES, isNoNumber, type ExportField } from './exportStages';

/**
 * The empty id lets a result be taken back.
 */
const RESULTS = [
  ['', 'export.selectResult'],
  ['accepted', 'export.resultAccepted'],
  ['rejected', 'export.resultRejected'],
  ['recheck', 'export.resultRecheck'],
] as const;

interface ExportCardFieldsProps {
  exportData: PmCardExport;
  listStageKey: string;
  /** Who can be the next assignee. */
  users: LoadStatus<Choices>;
  onChange: (change: PmCardExport) => void;
}

/** What an export has come to: the fields of its stage, and those of the others that hold values. */
export function ExportCardFields({
  exportData,
  listStageKey,
  users,
  onChange,
}: ExportCardFieldsProps) {
  const { t } = useTranslation();
  const inUse = useStageInUse();
  // A stage shows if the card's list is at it, if one of its fields is in use, or if one of its
  // shownBy fields holds a truthy value. Emptying the last such field of another stage thus
  // removes that stage, though not while it is being typed in. The order stays that of
  // EXPORT_STAGES.
  const stages = EXPORT_STAGES.filter(
    ({ stageKey, shownBy }) =>
      stageKey === listStageKey ||
      stageKey === inUse.stageKey ||
      shownBy.some((name) => Boolean(exportData[name])),
  );

  const fieldOf = ([name, kind]: ExportField, stageKey: string): ReactElement => {
    const label = t(`export.${name}`);
    const value = exportData[name];
    // With ?? a stored 0 is shown as "0"; only null and undefined become an empty text.
    const typing = {
      label,
      value: String(value ?? ''),
      onChange: (text: string) => onChange({ [name]: text }),
      onFocus: () => inUse.enter(stageKey),
      onBlur: inUse.leave,
    };
    // There is no default, so under strict checks the compiler reports a new kind that has no case
    // here.
    switch (kind) {
      case 'weight':
      case 'count':
      case 'note':
        return <HeldField key={name} kind={kind} {...typing} />;
      case 'day':
        // The picked day is passed on as noon UTC: 2026-12-17 becomes 2026-12-17T12:00:00.000Z,
        // which is still the 17th in Tehran, whose day the picker opens at.
        return (
          <DayField
            key={name}
            jalali
            label={label}
            value={String(value ?? '')}
            onChange={(day) => onChange({ [name]: noonOf(day) })}
          />
        );
      case 'result':
        return (
          <ChoiceField
            key={name}
            label={label}
            value={String(value ?? '')}
            onChange={(result) => onChange({ [name]: result })}
            choices={RESULTS.map(([id, text]) => ({ id: id as string, label: t(text) }))}
            placeholder={t('export.selectResult')}
            text=""
          />
        );
    }
  };

  // The empty entry among the assignees is reported as null. It is added only once users has data,
  // so that a list still loading does not look like one with a single choice.
  return (
    <View style={styles.fields}>
      <FSection compact title={t('export.cardSection')} style={styles.title} />
      {exportData.requestedKg ? (
        <AppText style={styles.requested}>
          {`${t('export.requestedWeight')}: ${kilograms(t, exportData.requestedKg)}`}
        </AppText>
      ) : null}
      {stages.flatMap(({ stageKey, fields }) => fields.map((field) => fieldOf(field, stageKey)))}
      <ChoiceField
        label={t('export.nextAssignee')}
        value={String(exportData.nextAssigneeId ?? '')}
        onChange={(id) => onChange({ nextAssigneeId: id || null })}
        choices={{
          ...users,
          data: users.data && [{ id: '', label: t('export.selectMember') }, ...users.data],
        }}
        placeholder={t('export.selectMember')}
        text=""
      />
    </View>
  );
}

interface HeldFieldProps {
  kind: 'weight' | 'count' | 'note';
  label: string;
  value: string;
  onChange: (text: string) => void;
  onFocus: () => void;
  onBlur: () => void;
}

/** Keeps its own text while it is typed in: an answer would make "12" of "12." on the way to 12.5. */
function HeldField({ kind, value, onChange, onFocus, onBlur, ...field }: HeldFieldProps) {
  const { t } = useTranslation();
  // Undefined while the field is not in use. An empty text is a real value here, hence ?? below:
  // with || an emptied field could show the old value again.
  const [typed, setTyped] = useState<string>();
  const typing = {
    ...field,
    value: typed ?? value,
    onChange: (text: string) => {
      setTyped(text);
      onChange(text);
    },
    onFocus: () => {
      setTyped(value);
      onFocus();
    },
    // From here on the given value shows again, so a typed "12." turns into what the parent made
    // of it.
    onBlur: () => {
      setTyped(undefined);
      onBlur();
    },
  };
  if (kind === 'note') return <FormField multiline {...typing} />;
  // An unfinished number is not marked as wrong before the field is left.
  const isWrong = typed === undefined && isNoNumber(value);
  return (
    <NumberField
      decimals={kind === 'weight'}
      {...typing}
      error={isWrong ? t('export.numberRequired') : undefined}
    />
  );
}

/** The finger that leaves a field may be on its way to a button, which must not move from under it. */
const LEAVING_MS = 400;

/** The stage whose field has the focus: emptied to be typed anew, it would vanish under the cursor. */
function useStageInUse() {
  const [stageKey, setStageKey] = useState<string>();
  // A ref, since the timer has to outlast renders and need not cause one.
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  return {
    stageKey,
    enter: (key: string) => {
      // On the way from one field to the next, the blur has already started a timer. Left running,
      // it would clear the stage that was just entered.
      clearTimeout(leaving.current);
      setStageKey(key);
    },
    leave: () => {
      leaving.current = setTimeout(() => setStageKey(undefined), LEAVING_MS);
    },
  };
}

const styles = StyleSheet.create({
  fields: { gap: spacing.md },
  title: { marginBottom: 0 },
  requested: { ...typography.subhead, color: colors.secondaryLabel },
});
