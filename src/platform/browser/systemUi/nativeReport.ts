/*
 * Shows the state of the native modules and their latest calls, polling once a second. The
 * elements are made once, and `draw` refreshes them in place while the enclosing `details` is
 * open.
 */
import { velmDevice } from '../velmDevice';
import { element } from './element';

const REFRESH_MS = 1000;
const SHOWN_CALLS = 12;

/** What the native modules were told; it is only kept up to date while somebody looks. */
export function nativeReport(): HTMLElement {
  const state = element('pre', { tabindex: '0', 'aria-label': 'State' });
  const calls = element('ol', { class: 'panel-calls' });
  const report = element('div', {}, state, element('h3', {}, 'Last calls'), calls);
  setInterval(() => {
    // Looked up at each tick because the report isn't in its group yet when it is created; until
    // then nothing is drawn.
    if (report.closest('details')?.open) draw(state, calls);
  }, REFRESH_MS);
  return report;
}

function draw(state: HTMLElement, calls: HTMLElement): void {
  const text = JSON.stringify(velmDevice.nativeState(), null, 2);
  // Writing the same text again would replace the text node and lose a selection made in it.
  if (state.textContent !== text) state.textContent = text;
  // Takes the last twelve calls and turns them round, newest first.
  const recent = velmDevice.nativeCalls().slice(-SHOWN_CALLS).reverse();
  calls.replaceChildren(
    ...recent.map(({ at, method, args }) =>
      element(
        'li',
        {},
        element('time', {}, new Date(at).toLocaleTimeString('en-GB')),
        element('code', { title: JSON.stringify(args) }, `${method}(${args.length || ''})`),
      ),
    ),
  );
}
