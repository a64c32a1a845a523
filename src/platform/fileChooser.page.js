/**
 * Tells what people choose with the page's button: one file after the other, each when the app calls
 * `sendNext()`, for a phone can't hold several large ones at once.
 */
window.offerFiles = (label, mostBytes) => {
  const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  const read = (file) =>
    new Promise((resolve, reject) => {
      const reader = new window.FileReader();
      reader.onload = () => resolve(String(reader.result).split(',')[1] ?? '');
      reader.onerror = reject;
      reader.readAsDataURL(file);
    });
  const field = document.querySelector('input');
  let sent = 0;
  window.sendNext = async () => {
    const file = field.files[sent];
    if (!file) return tell({ kind: 'end' });
    sent += 1;
    try {
      const base64 = await read(file);
      const type = file.type || 'application/octet-stream';
      tell({ kind: 'file', name: file.name || `file-${sent}`, type, base64 });
    } catch {
      tell({ kind: 'failed', reason: 'read_failed' });
    }
  };
  field.addEventListener('cancel', () => tell({ kind: 'end' }));
  field.addEventListener('change', () => {
    if ([...field.files].some(({ size }) => size > mostBytes))
      return tell({ kind: 'failed', reason: 'too_large' });
    tell({ kind: 'reading' });
    window.sendNext();
  });
  const button = document.querySelector('button');
  button.textContent = label;
  // Browsers open no file chooser without a touch on the page itself.
  button.addEventListener('click', () => field.click());
};
