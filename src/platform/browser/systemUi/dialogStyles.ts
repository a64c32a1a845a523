/**
 * Styling for what showDialog builds: a dimming cover over the screen element and a centred box at
 * most 340px wide. The box scrolls by itself when it would grow taller than the cover's inner
 * height. `pre-line` shows line breaks in a message, which the installer's text relies on.
 * `.destructive` matches because showDialog adds a button's style to its classes.
 */
export const DIALOG_STYLES = `
.phone-dialog-cover {
  position: absolute; inset: 0; z-index: 5000; display: flex; align-items: center;
  justify-content: center; padding: 28px; background: rgba(0, 0, 0, .58);
  font: 15px/1.55 Vazirmatn, system-ui, sans-serif; animation: phone-fade .14s ease-out;
}
.phone-dialog {
  box-sizing: border-box; width: 100%; max-width: 340px; max-height: 100%; overflow: auto;
  padding: 24px 24px 14px; border-radius: 26px; color: #e3e6ea; background: #2a2d31;
  box-shadow: 0 18px 50px rgba(0, 0, 0, .5); outline: none;
}
.phone-dialog h2 { margin: 0; font-size: 20px; font-weight: 600; line-height: 1.4; }
.phone-dialog p { margin: 12px 0 0; color: #c3c8ce; white-space: pre-line; overflow-wrap: anywhere; }
.phone-dialog-buttons {
  display: flex; flex-wrap: wrap; justify-content: flex-end; gap: 4px; margin-top: 18px;
}
.phone-dialog-button {
  min-height: 44px; padding: 8px 14px; border: 0; border-radius: 22px; color: #a8c7fa;
  background: none; font: inherit; font-weight: 600; cursor: pointer;
}
.phone-dialog-button:hover { background: rgba(168, 199, 250, .1); }
.phone-dialog-button:focus-visible { outline: 2px solid #a8c7fa; outline-offset: -2px; }
.phone-dialog-button.destructive { color: #ffb4ab; }
@keyframes phone-fade { from { opacity: 0; } }
`;
