/** Two phones side by side; each runs the gallery in a page of its own, in its own language. */
export function showBothLanguages(): void {
  document.body.style.cssText =
    'display: flex; flex-wrap: wrap; justify-content: center; gap: 24px; padding: 24px; overflow: auto';
  for (const language of ['fa', 'en']) {
    const frame = document.createElement('iframe');
    frame.title = language;
    frame.src = `?${language}`;
    frame.style.cssText = 'width: 360px; height: 720px; border: 0; border-radius: 28px';
    document.body.append(frame);
  }
}
