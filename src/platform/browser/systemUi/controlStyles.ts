/**
 * Styles the rows, switches, choices, selects, entry fields and buttons that make up the phone's
 * controls. Checked looks hang on aria-checked alone, so setting that attribute is enough to move
 * a switch or mark a choice. Colours come from custom properties such as --line and --accent,
 * which must be defined around the controls. The switch's knob starts 3px from the left and moves
 * 18px: 3 + 18 + its own 18 = 39, which leaves the same 3px at the right of the 42px track.
 */
export const CONTROL_STYLES = `
.phone-row {
  display: flex; align-items: center; justify-content: space-between; gap: 12px; min-height: 40px;
}
.phone-pressable { cursor: pointer; }
.phone-value {
  min-width: 0; overflow: hidden; color: var(--quiet); text-align: end; text-overflow: ellipsis;
  white-space: nowrap;
}
.phone-switch {
  position: relative; flex: none; width: 42px; height: 24px; padding: 0; border: 0;
  border-radius: 12px; background: var(--line); cursor: pointer; transition: background .15s;
}
.phone-switch::after {
  content: ''; position: absolute; top: 3px; left: 3px; width: 18px; height: 18px;
  border-radius: 50%; background: #fff; transition: transform .15s;
}
.phone-switch[aria-checked=true] { background: var(--accent); }
.phone-switch[aria-checked=true]::after { transform: translateX(18px); }
.phone-choices {
  display: flex; flex: none; padding: 2px; border-radius: 9px; background: var(--field);
}
.phone-choices button {
  min-height: 26px; padding: 2px 9px; border: 0; border-radius: 7px; color: var(--quiet);
  background: none; font: inherit; font-size: 12px; cursor: pointer;
}
.phone-choices button[aria-checked=true] { color: var(--text); background: var(--line); }
.phone-row select, .phone-entry input {
  box-sizing: border-box; min-width: 0; min-height: 32px; padding: 4px 9px;
  border: 1px solid var(--line); border-radius: 8px; color: var(--text);
  background: var(--field); font: inherit;
}
.phone-row select { max-width: 62%; }
.phone-entry { display: flex; gap: 6px; margin: 5px 0; }
.phone-entry input { flex: 1; width: 0; }
.phone-entry input::placeholder { color: var(--quiet); }
.phone-action {
  flex: none; min-height: 32px; padding: 4px 12px; border: 1px solid var(--line);
  border-radius: 8px; color: var(--text); background: var(--raised); font: inherit;
  cursor: pointer;
}
.phone-action:hover { border-color: var(--accent); }
.phone-row :focus-visible, .phone-entry :focus-visible, .phone-action:focus-visible {
  outline: 2px solid var(--accent); outline-offset: 1px;
}
`;
