import { parsePairingPayload, requestOfRoute, typedPairingCode } from './pairing';

const PAYLOAD = { type: 'velm-desktop-pairing', pairingId: 'p-1', code: ' ab12cd34 ' };

test.each([
  ['another kind of code', { ...PAYLOAD, type: 'wifi' }],
  ['no id', { ...PAYLOAD, pairingId: 0 }],
  ['no code', { ...PAYLOAD, code: '' }],
  ['not an object', null],
])('ignores a scanned code with %s', (_case, content) => {
  expect(parsePairingPayload(JSON.stringify(content))).toBeNull();
});

test('ignores what is not JSON', () => {
  expect(parsePairingPayload('https://example.org')).toBeNull();
  expect(parsePairingPayload(undefined)).toBeNull();
});

test('reads the code as the server knows it', () => {
  const read = parsePairingPayload(` ${JSON.stringify({ ...PAYLOAD, pairingId: 7 })}\n`);
  expect(read).toMatchObject({ pairingId: '7', code: 'AB12CD34', deviceName: undefined });
  // Nothing can be approved without a code, but the employee sees what was asked.
  expect(parsePairingPayload(JSON.stringify({ ...PAYLOAD, code: '  ' }))?.code).toBe('');
  expect(typedPairingCode(' abc۱۲۳ ')).toBe('ABC123');
  expect(typedPairingCode(' abc12 ')).toBeNull();
});

test('a notification may bring an id, a code or neither', () => {
  expect(requestOfRoute({ pairingId: '', code: ' ' })).toBeNull();
  expect(requestOfRoute({ code: 'ab12cd' })).toMatchObject({
    pairingId: undefined,
    code: 'AB12CD',
  });
  expect(requestOfRoute({ pairingId: 'p-1' })).toMatchObject({ pairingId: 'p-1', code: '' });
});
