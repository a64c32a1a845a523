export function drawDevicePanel(panel: HTMLElement): void {
  panel.replaceChildren();
}
