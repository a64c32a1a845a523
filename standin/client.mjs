// What tests do with a running stand-in from outside.

/** @param {() => string} url the stand-in's address, which may still come */
export function createClient(url) {
  async function ask(method, path, body) {
    const answer = await fetch(`${url()}/${path}`, {
      method,
      headers: { 'content-type': 'application/json' },
      body: body && JSON.stringify(body),
    });
    if (!answer.ok) throw new Error(`${method} ${path}: ${answer.status} ${await answer.text()}`);
    return answer.json();
  }

  /** The control side: `control('POST', 'notify', {…})`. */
  const control = (method, name, body) => ask(method, `_standin/${name}`, body);

  /** Signs in and shows the face; gives what a phone keeps of both. */
  async function openSession(phone) {
    const login = 'gtw/authentication/api/v1/login/otp';
    await ask('POST', `${login}/request`, { phone });
    const { code } = await control('GET', `otp?phone=${phone}`);
    const session = await ask('POST', login, { phone, otp: code });
    const hour = Date.now() + 3_600_000;
    const faces = await control('GET', 'state/attendance/faceSessions');
    await control('PUT', 'state/attendance/faceSessions', { ...faces, [session.data._id]: hour });
    return {
      secrets: {
        velmAuthToken: session.token,
        velmRefreshToken: session.refreshToken,
        velmRefreshExpiresAt: String(session.refreshExpiresAt),
      },
      store: {
        velmFaceVerified: 'true',
        velmFaceVerifiedUntil: String(hour),
        velmLastFaceActivityAt: String(Date.now()),
      },
    };
  }

  return { control, openSession };
}
