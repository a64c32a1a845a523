/*
 * Builds the rows of controls that show and change the simulated device's state. followDevice
 * gives a Live, whose watch runs a refresh at once and again after device changes, until stop.
 * Switches and choices take their look from the state and not from the click: a press just calls
 * write, and the refresh redraws them once the state has changed. Buttons and entry forms watch
 * nothing and simply hand on what was pressed or entered.
 */
import { deviceState, onDeviceChange, updateDevice, type DeviceState } from '../device';
import { CONTROL_STYLES } from './controlStyles';
import { element } from './element';
import { addStyles } from './styles';

/** What keeps a set of controls in step with the phone until it is taken down. */
export interface Live {
  watch: (refresh: () => void) => void;
  stop: () => void;
}

export function followDevice(): Live {
  addStyles('controls', CONTROL_STYLES);
  const refreshers: (() => void)[] = [];
  return {
    watch(refresh) {
      refreshers.push(refresh);
      refresh();
    },
    stop: onDeviceChange(() => refreshers.forEach((refresh) => refresh())),
  };
}

export function switchRow(
  live: Live,
  label: string,
  read: (state: DeviceState) => boolean,
  write: (on: boolean) => void,
): HTMLElement {
  const control = element('button', {
    type: 'button',
    role: 'switch',
    class: 'phone-switch',
    'aria-label': label,
    onclick: () => write(!read(deviceState())),
  });
  live.watch(() => control.setAttribute('aria-checked', String(read(deviceState()))));
  // A press beside the switch is passed on to it. That click bubbles back here with the switch as
  // its target, and the check keeps it from being sent round again.
  const press = (event: MouseEvent) => event.target !== control && control.click();
  return element('div', { class: 'phone-row phone-pressable', onclick: press }, label, control);
}

/**
 * Keys whose value isn't a boolean map to never and drop out of the union, so deviceSwitch accepts
 * just the on/off parts.
 */
type SwitchedState = {
  [Key in keyof DeviceState]: DeviceState[Key] extends boolean ? Key : never;
}[keyof DeviceState];

/** Switches a part of the phone's state that is on or off. */
export function deviceSwitch(live: Live, label: string, key: SwitchedState): HTMLElement {
  return switchRow(
    live,
    label,
    (state) => state[key],
    (on) => updateDevice({ [key]: on }),
  );
}

export function choiceRow<Value extends string | number>(
  live: Live,
  label: string,
  choices: readonly (readonly [Value, string])[],
  read: (state: DeviceState) => Value,
  write: (value: Value) => void,
): HTMLElement {
  const group = element('div', { class: 'phone-choices', role: 'radiogroup', 'aria-label': label });
  for (const [value, text] of choices) {
    const choice = element(
      'button',
      { type: 'button', role: 'radio', onclick: () => write(value) },
      text,
    );
    live.watch(() => choice.setAttribute('aria-checked', String(read(deviceState()) === value)));
    group.append(choice);
  }
  return element('div', { class: 'phone-row' }, element('span', {}, label), group);
}

type Choices = readonly (readonly [string, string])[];

export function selectRow(
  live: Live,
  label: string,
  choices: Choices | ((state: DeviceState) => Choices),
  read: (state: DeviceState) => string,
  write: (value: string) => void,
): HTMLElement {
  const select = element('select', { onchange: () => write(select.value) });
  let drawn = '';
  live.watch(() => {
    const current = typeof choices === 'function' ? choices(deviceState()) : choices;
    const wanted = JSON.stringify(current);
    // Options are rebuilt only when the list differs. The JSON text is compared, since a function
    // may give a new but equal array.
    if (wanted !== drawn) {
      select.replaceChildren(...current.map(([value, text]) => element('option', { value }, text)));
      drawn = wanted;
    }
    // Set after the options, since a value without a matching option leaves nothing selected.
    select.value = read(deviceState());
  });
  return element('label', { class: 'phone-row' }, element('span', {}, label), select);
}

/** A line that shows what the phone reports right now. */
export function valueRow(live: Live, label: string, read: () => string): HTMLElement {
  const value = element('span', { class: 'phone-value' });
  live.watch(() => {
    value.textContent = read();
  });
  return element('div', { class: 'phone-row' }, element('span', {}, label), value);
}

export function actionButton(text: string, act: () => void): HTMLElement {
  return element('button', { type: 'button', class: 'phone-action', onclick: act }, text);
}

/** One or more text fields that belong to one button. */
export function entryForm(
  fields: { label: string; value?: string; name: string }[],
  button: string,
  act: (values: Record<string, string>) => void,
): HTMLElement {
  const inputs = fields.map(({ label, value, name }) =>
    element('input', { name, value, placeholder: label, 'aria-label': label, autocomplete: 'off' }),
  );
  const submit = (event: Event) => {
    // Keeps the browser from sending the form and loading a new page.
    event.preventDefault();
    // Values are trimmed, so " 5 " arrives as "5"; of two fields with the same name the last one
    // wins.
    act(Object.fromEntries(inputs.map((input) => [input.name, input.value.trim()])));
  };
  // The button has no type, so it submits the form, and Enter in a field does the same.
  return element(
    'form',
    { class: 'phone-entry', onsubmit: submit },
    ...inputs,
    element('button', { class: 'phone-action' }, button),
  );
}
