/** Escapes every value that is not markup made by this same function. */
export function html(parts, ...values) {
  const text = parts.reduce((result, part, index) => result + drawValue(values[index - 1]) + part);
  return { text };
}

function drawValue(value) {
  if (Array.isArray(value)) return value.map(drawValue).join('');
  if (typeof value?.text === 'string') return value.text;
  return String(value ?? '').replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`);
}
