/**
 * Styling for the full-screen surfaces that showCover places over the app: the settings pages and
 * the home screen. `.phone-cover` fills the screen element at z-index 6000, above the 5000 of the
 * dialog cover that is appended to the same element, and scrolls by itself when its content is
 * taller. It also declares the colour variables, such as `--quiet` and `--raised`, that the card
 * and back-button rules read, so those parts need a cover around them. `.phone-home` sits on the
 * same element as `.phone-cover` and wins over its `background` just by standing later at equal
 * specificity, so the order of the two matters.
 */
export const COVER_STYLES = `
.phone-cover {
  --text: #e3e6ea; --quiet: #a4abb3; --line: #454b52; --field: #1a1d20; --raised: #2a2f34;
  --accent: #4c8dff;
  position: absolute; inset: 0; z-index: 6000; display: flex; flex-direction: column;
  box-sizing: border-box; overflow: auto; color: var(--text); background: #131517; outline: none;
  font: 15px/1.5 Vazirmatn, system-ui, sans-serif; animation: phone-rise .18s ease-out;
}
.phone-page-head { display: flex; align-items: center; gap: 8px; padding: 14px 10px 6px; }
.phone-page-back {
  width: 44px; height: 44px; border: 0; border-radius: 50%; color: inherit; background: none;
  font-size: 22px; cursor: pointer;
}
.phone-page-back:hover { background: var(--raised); }
.phone-page-head h2 { margin: 0; font-size: 21px; font-weight: 600; }
.phone-page-body { display: flex; flex-direction: column; gap: 12px; padding: 10px 16px 28px; }
.phone-card { padding: 6px 16px; border-radius: 20px; background: #1f2326; }
.phone-card .phone-row { min-height: 52px; }
.phone-card h3 { margin: 10px 0 2px; color: var(--quiet); font-size: 13px; font-weight: 600; }
.phone-card p { margin: 4px 0 10px; color: var(--quiet); font-size: 13px; }
.phone-card .phone-choices.upright { flex-direction: column; flex: 1; background: none; }
.phone-upright { flex-direction: column; align-items: stretch; gap: 4px; padding: 10px 0; }
.phone-upright .phone-choices { align-self: stretch; }
.phone-upright .phone-choices button { flex: 1; min-height: 40px; font-size: 13px; }
.phone-home {
  align-items: center; justify-content: flex-end; gap: 6px; padding: 0 0 72px;
  background: radial-gradient(120% 80% at 70% 10%, #2b6f77, #123240 55%, #0a1a24);
}
.phone-home time { margin-bottom: auto; padding-top: 84px; font-size: 62px; font-weight: 300; }
.phone-icon {
  width: 64px; height: 64px; border: 0; border-radius: 20px; color: #071118;
  background: linear-gradient(145deg, #43e39a, #17b6a8); font: 700 30px Vazirmatn, sans-serif;
  cursor: pointer; box-shadow: 0 8px 22px rgba(0, 0, 0, .35);
}
@keyframes phone-rise { from { opacity: 0; transform: translateY(14px); } }
`;
