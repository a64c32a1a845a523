/**
 * Styling for the device panel beside the phone. `#device-panel` declares the same variable names
 * as `.phone-cover`, with light values, so a rule that reads them takes the colours of whichever
 * container it is in. The `>` in `.panel-group[open] > summary::after` keeps an open group from
 * turning the arrows of closed groups nested in it. A notification's 34px of right padding leaves
 * room for the clear button, which takes 28 + 4 = 32px there and is placed against its list item,
 * hence `position: relative` on the `li`.
 */
export const PANEL_STYLES = `
#device-panel {
  --text: #16262e; --quiet: #5c6d76; --line: #cdd6da; --field: #eef2f3; --raised: #fff;
  --accent: #0b8f6a;
  box-sizing: border-box; width: 372px; height: 864px; max-height: calc(100dvh - 24px);
  padding: 20px 22px; overflow: auto; border-radius: 24px; color: var(--text); background: #fff;
  box-shadow: 0 12px 36px rgba(20, 40, 50, .12); font: 13px/1.5 Vazirmatn, system-ui, sans-serif;
  scrollbar-width: thin;
}
.panel-head { display: flex; align-items: baseline; justify-content: space-between; }
.panel-head h1 { margin: 0; font-size: 19px; font-weight: 700; }
.panel-head a { color: var(--accent); text-decoration: none; }
.panel-head a:hover { text-decoration: underline; }
#device-panel h2, .panel-group summary { margin: 0; font-size: 14px; font-weight: 700; }
#device-panel h2 { margin-top: 14px; }
#device-panel h3 { margin: 12px 0 4px; font-size: 13px; }
#device-panel p { margin: 0 0 4px; color: var(--quiet); }
.panel-buttons { display: flex; flex-wrap: wrap; align-items: center; gap: 6px; margin: 12px 0 0; }
.panel-buttons .phone-row { gap: 8px; margin-inline-start: auto; }
.panel-shade { margin: 6px 0 14px; padding: 0; list-style: none; }
.panel-shade li { position: relative; }
.panel-shade li + li { margin-top: 6px; }
.panel-empty { padding: 8px 12px; border-radius: 12px; color: var(--quiet); background: var(--field); }
.panel-notification {
  display: flex; flex-direction: column; align-items: stretch; width: 100%; padding: 8px 34px 9px 12px;
  border: 1px solid transparent; border-radius: 12px; color: inherit; background: var(--field);
  font: inherit; text-align: start; cursor: pointer;
}
.panel-notification:hover { border-color: var(--accent); }
.panel-notification small { color: var(--quiet); font-size: 11px; }
.panel-notification span { color: var(--quiet); white-space: pre-line; overflow-wrap: anywhere; }
.panel-clear {
  position: absolute; top: 4px; right: 4px; width: 28px; height: 28px; border: 0;
  border-radius: 50%; color: var(--quiet); background: none; font-size: 17px; cursor: pointer;
}
.panel-clear:hover { background: var(--line); }
.panel-group { border-top: 1px solid var(--line); }
.panel-group summary { padding: 11px 0; cursor: pointer; list-style: none; }
.panel-group summary::after {
  content: '›'; float: right; width: 20px; color: var(--quiet); font-size: 18px;
  line-height: 20px; text-align: center;
  transform: rotate(90deg); transition: transform .15s;
}
.panel-group[open] > summary::after { transform: rotate(-90deg); }
.panel-content { padding-bottom: 14px; }
.panel-group .panel-group { border: 0; }
.panel-group .panel-group summary { padding: 4px 0; font-weight: 400; color: var(--quiet); }
.panel-content .phone-row { min-height: 36px; }
.panel-content > .phone-action { margin-top: 8px; }
.panel-content .phone-entry + .panel-chips { margin-top: 12px; }
.panel-chips { display: flex; flex-wrap: wrap; align-items: center; gap: 6px; margin: 4px 0 8px; }
.panel-chips > span { width: 100%; color: var(--quiet); }
#device-panel pre {
  max-height: 220px; margin: 0; padding: 10px; overflow: auto; border-radius: 10px;
  background: var(--field); font: 11px/1.5 ui-monospace, monospace;
}
.panel-calls { margin: 0; padding: 0; list-style: none; }
.panel-calls li { display: flex; gap: 10px; }
.panel-calls time { color: var(--quiet); }
.panel-calls code { overflow: hidden; text-overflow: ellipsis; }
#device-panel :is(a, summary, button):focus-visible {
  outline: 2px solid var(--accent); outline-offset: 2px; border-radius: 8px;
}
`;
