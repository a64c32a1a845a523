/*
 * Shows one form with a field for each sort of value, nearly all bound to a single draft. useDraft
 * starts from EMPTY and gives form.field(name), whose result is spread into a field to tie it to
 * that entry. Pressing Send checks the draft, hands it to a request that answers late, and clears
 * the form once that has gone well. PressField alone stands outside the draft, with fixed text and
 * a press that does nothing.
 */
import { View } from 'react-native';
import { Button } from '../core/Button';
import { ChoiceField, ChoicesField, PersonField } from '../core/ChoiceField';
import { DateField } from '../core/DateField';
import { FieldPairs } from '../core/FieldPairs';
import { FormField } from '../core/FormField';
import { FormFocusProvider } from '../core/formFocus';
import { AmountField, NumberField } from '../core/NumberField';
import { readNumber } from '../core/numberInput';
import { PhotoField } from '../core/PhotoField';
import { PressField } from '../core/PressField';
import { ScreenScrollLayout, useContentPadding } from '../core/ScreenScrollLayout';
import { TimeField } from '../core/TimeField';
import { spacing } from '../core/theme';
import { useDraft, type Problems } from '../core/useDraft';
import { useSend } from '../core/useSend';
import { answerLate, PEOPLE } from './people';

/**
 * Built once as the module loads, and shared by PersonField and ChoicesField, so manager and
 * copies pick from the same ids.
 */
const CHOICES = PEOPLE.map(({ id, name, job }) => ({ id, label: name, detail: job }));
const KINDS = [
  { id: 'daily', label: 'روزانه' },
  { id: 'hourly', label: 'ساعتی' },
] as const;

/**
 * Amount and weight are kept as typed text, not as numbers. The casts let kind hold one of the ids
 * in KINDS or nothing yet, and let copies hold ids.
 */
const EMPTY = {
  title: '',
  amount: '',
  weight: '',
  day: '',
  time: '',
  photo: '',
  kind: '' as 'daily' | 'hourly' | '',
  manager: '',
  copies: [] as readonly string[],
  note: '',
};
type Draft = typeof EMPTY;

/**
 * Each entry is false when the value will do, or a text key when it won't. The weight test is
 * negated because NaN > 0 is false: unreadable text fails along with 0, where a plain <= 0 would
 * let NaN through. A title of blanks fails; a note of 'ab' fails and 'abc' passes.
 */
function problemsOf(draft: Draft): Problems<Draft> {
  return {
    title: !draft.title.trim() && 'common.error',
    weight: !(readNumber(draft.weight) > 0) && 'common.error',
    note: draft.note.length < 3 && 'common.error',
  };
}

export function FormExample() {
  const contentPadding = useContentPadding();
  const form = useDraft<Draft>(EMPTY, problemsOf);
  const { busy, send } = useSend();
  // The order matters: a failed check stops before anything is sent, and reset comes last so that
  // a failed send leaves what was typed in place.
  const submit = async () => {
    if (form.check() && (await send(() => answerLate(form.draft), { done: 'OK' }))) form.reset();
  };
  return (
    <ScreenScrollLayout
      keyboardAvoiding
      keyboardShouldPersistTaps="handled"
      lead={{ title: 'useDraft', icon: 'create-outline' }}
      contentContainerStyle={contentPadding}
    >
      <FormFocusProvider>
        <View style={{ gap: spacing.md, paddingTop: spacing.md }}>
          <FormField label="FormField" placeholder="عنوان" {...form.field('title')} />
          <AmountField label="AmountField" inWords unit="تومان" {...form.field('amount')} />
          <NumberField label="NumberField" decimals unit="kg" {...form.field('weight')} />
          <FieldPairs>
            <DateField label="FieldPairs with DateField" {...form.field('day')} />
            <TimeField label="TimeField" {...form.field('time')} />
          </FieldPairs>
          <PhotoField
            label="PhotoField"
            addLabel="Add photo"
            removeLabel="Remove photo"
            {...form.field('photo')}
          />
          <ChoiceField label="ChoiceField" choices={KINDS} {...form.field('kind')} />
          <PersonField label="PersonField" choices={CHOICES} {...form.field('manager')} />
          <ChoicesField label="ChoicesField" choices={CHOICES} {...form.field('copies')} />
          <PressField
            label="PressField"
            text=""
            placeholder="Picked elsewhere"
            icon="map-outline"
            onPress={() => {}}
          />
          <FormField multiline label="multiline" hint="hint" {...form.field('note')} />
          <Button label="Send" busy={busy} onPress={() => void submit()} />
        </View>
      </FormFocusProvider>
    </ScreenScrollLayout>
  );
}
