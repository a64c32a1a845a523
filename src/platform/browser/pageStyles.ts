/**
 * Lays out the page around the simulated phone. Below 800px the phone fills the page and the
 * device panel is hidden; from there on the phone is a framed 390 by 844 box with the panel shown.
 * The size limits subtract the paddings around the screen: 12 + 12 + 10 + 10 = 44px in height, 24
 * + 24 + 10 + 10 = 68px in width.
 */
export const PAGE_STYLES = `
#desk { height: 100dvh; }
#phone { height: 100%; }
#phone-screen { position: relative; height: 100%; overflow: hidden; background: #071118; }
#root { display: flex; height: 100%; }
:where(#phone-screen [role]:not(input, textarea):focus-visible) {
  outline: 2px solid #45a9ff; outline-offset: -2px;
}
#device-panel { display: none; }
@media (min-width: 800px) {
  body { background: #dfe5e8; }
  #desk {
    display: flex; align-items: center; justify-content: center; gap: 36px; box-sizing: border-box;
    padding: 12px 24px;
  }
  #phone {
    flex: none; box-sizing: content-box; width: 390px; height: 844px;
    max-height: calc(100dvh - 44px); padding: 10px; border-radius: 48px; background: #10161a;
    box-shadow: 0 0 0 1px #39434a, 0 24px 60px rgba(20, 40, 50, .35);
  }
  /* Without room beside it, the panel goes below. */
  #desk.landscape {
    flex-wrap: wrap; justify-content: safe center; align-content: safe center; overflow: auto;
  }
  .landscape #phone { width: min(844px, 100vw - 68px); height: 390px; }
  #phone-screen { border-radius: 38px; isolation: isolate; }
  #device-panel { display: block; }
}
`;
