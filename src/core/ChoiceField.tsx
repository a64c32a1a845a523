import { useState } from 'react';
import type { IconName } from '../platform/Icon';
import { ChoiceSheet, type Choices, type ChoiceSheetProps } from './ChoiceSheet';
import { useNavigationDirection } from './direction';
import type { FieldProps } from './FieldFrame';
import { useTranslation } from './i18n';
import { ownText } from './ownText';
import { ownWords } from './ownWords';
import { PressField } from './PressField';
import type { LoadStatus } from './useLoad';

interface ChoiceOptions<Id extends string> {
  /** Given as they are, or as `useLoad` has them. */
  choices: Choices<Id> | LoadStatus<Choices<Id>>;
  placeholder?: string;
  /** What a value reads that is not among the choices, for instance while they load. */
  text?: string;
  /** Says in the sheet that there is nothing to choose from. */
  empty?: string;
  icon?: IconName;
  /** Where the sheet says something else than the field. */
  sheet?: Pick<ChoiceSheetProps<Id>, 'title' | 'hint' | 'searchPlaceholder' | 'closeLabel'>;
}

/** One of several, picked in a sheet; the empty text for none. */
export function ChoiceField<Id extends string>({
  value,
  onChange,
  ...field
}: FieldProps<Id | ''> & ChoiceOptions<Id>) {
  return <SheetField {...field} chosen={value ? [value] : []} onChoose={onChange} />;
}

/** Any number of several, in the order in which they were picked. */
export function ChoicesField<Id extends string>({
  value,
  onChange,
  ...field
}: FieldProps<readonly Id[]> & ChoiceOptions<Id>) {
  const toggle = (id: Id) =>
    onChange(value.includes(id) ? value.filter((other) => other !== id) : [...value, id]);
  return <SheetField {...field} several chosen={value} onChoose={toggle} />;
}

/** A colleague: `choices` hold the ids of people with their names, and what tells them apart. */
export function PersonField(props: FieldProps<string> & ChoiceOptions<string>) {
  return <ChoiceField icon="person-outline" {...props} />;
}

interface SheetFieldProps<Id extends string>
  extends Omit<FieldProps<never>, 'value' | 'onChange'>, ChoiceOptions<Id> {
  chosen: readonly Id[];
  onChoose: (id: Id) => void;
  several?: boolean;
}

function SheetField<Id extends string>({
  chosen,
  onChoose,
  several,
  choices,
  placeholder = '—',
  text = chosen.join('، '),
  empty,
  icon,
  sheet,
  ...field
}: SheetFieldProps<Id>) {
  const { isRtl, navChevronName } = useNavigationDirection();
  const { t } = useTranslation();
  const [open, setOpen] = useState(false);
  const isList = !('refresh' in choices);
  const known = isList ? choices : choices.data;
  const found = chosen.flatMap((id) => known?.find((choice) => choice.id === id)?.label ?? []);
  // Or two Latin names in a row would change places in a Persian line.
  const labels = several ? found.map(ownWords) : found;
  // What is chosen is no "none" because its name isn't there.
  const unread =
    isList || known || chosen.length === 0
      ? ''
      : choices.error === undefined
        ? t('common.loading')
        : ownText(['نام دریافت نشد', "The name couldn't be read"]);
  return (
    <>
      <PressField
        {...field}
        text={labels.join(isRtl ? '، ' : ', ') || text || unread}
        placeholder={placeholder}
        icon={icon ?? navChevronName}
        onPress={() => setOpen(true)}
      />
      <ChoiceSheet
        visible={open}
        onClose={() => setOpen(false)}
        title={field.label}
        choices={choices}
        chosen={chosen}
        onChoose={onChoose}
        several={several}
        empty={empty}
        {...sheet}
      />
    </>
  );
}
