const OPENING_MS = 80;

/**
 * Asks for files of `mostBytes` each and tells them, once, as JSON; answers how to take the field
 * away.
 */
window.chooseFiles = (tell, mostBytes) => {
  const field = document.createElement('input');
  field.type = 'file';
  field.multiple = true;
  field.hidden = true;
  const read = (file, index) =>
    new Promise((resolve, reject) => {
      const reader = new window.FileReader();
      reader.onload = () => {
        const bare = String(reader.result).replace(/^data:.*?,/, '');
        const type = file.type || 'application/octet-stream';
        const name = file.name || `file-${index + 1}`;
        resolve({ name, type, dataUrl: `data:${type};base64,${bare}` });
      };
      reader.onerror = reject;
      reader.readAsDataURL(file);
    });
  const answer = async () => {
    const files = [];
    if ([...field.files].some(({ size }) => size > mostBytes)) return { error: 'too_large' };
    for (const file of field.files) files.push(await read(file, files.length));
    return files.length ? { files } : { cancelled: true };
  };
  const settle = () =>
    answer()
      .catch(() => ({ error: 'read_failed' }))
      .then((message) => tell(JSON.stringify(message)));
  field.addEventListener('change', settle, { once: true });
  field.addEventListener('cancel', settle, { once: true });
  document.body.append(field);
  setTimeout(() => field.click(), OPENING_MS);
  return () => field.remove();
};
