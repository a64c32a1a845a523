import { createHash, generateKeyPairSync, sign } from 'node:crypto';
import { fileReply } from '../http.mjs';

/**
 * Signs the bundles of this run only; the browser build asks for the public half. Exported within the
 * call, as in `chat/cipher.mjs`.
 */
const keys = generateKeyPairSync('ec', {
  namedCurve: 'P-256',
  publicKeyEncoding: { type: 'spki', format: 'der' },
  privateKeyEncoding: { type: 'pkcs8', format: 'pem' },
});

/** By default nothing is newer than the installed app, so that no banner covers other screens. */
export function initialState() {
  return {
    otaRelease: {
      jsVersion: 1,
      minNativeVersionCode: 0,
      bundleExists: false,
      builtAt: null,
      releaseNotesFa: [],
      releaseNotesEn: [],
    },
    otaBundle: '/* the same app, one version on */',
    apkRelease: {
      versionCode: 1362,
      versionName: '1.3.62',
      builtAt: null,
      releaseNotesFa: [],
      releaseNotesEn: [],
    },
  };
}

/**
 * The digest is in hex. The signature is ECDSA, r and s, in base64, over the version, a line break and
 * the bundle's bytes: an old bundle can't come back under a higher number.
 */
const otaManifest = ({ state }) => {
  const { otaBundle, otaRelease } = state.attendance;
  const bytes = Buffer.from(otaBundle);
  return {
    data: {
      bundleSha256: createHash('sha256').update(bytes).digest('hex'),
      bundleSignature: sign(
        'sha256',
        Buffer.concat([Buffer.from(`${otaRelease.jsVersion}\n`), bytes]),
        {
          key: keys.privateKey,
          dsaEncoding: 'ieee-p1363',
        },
      ).toString('base64'),
      ...otaRelease,
    },
  };
};

const apkManifest = ({ state }) => ({ data: state.attendance.apkRelease });

export const publicRoutes = {
  'GET /public/app-ota': otaManifest,
  'GET /system-settings/public/app-ota': otaManifest,
  'GET /public/app-ota/bundle': ({ state }) =>
    fileReply(Buffer.from(state.attendance.otaBundle), 'text/javascript', 'index.bundle'),
  'GET /public/app-release': apkManifest,
  'GET /system-settings/public/app-release': apkManifest,
  'GET /public/app-release/apk': () =>
    fileReply(Buffer.from('PK'), 'application/vnd.android.package-archive', 'velm.apk'),
};

/** What the phone's build would carry: the key that bundles are checked against. */
export function updateKey() {
  const algorithm = { name: 'ECDSA', namedCurve: 'P-256', hash: 'SHA-256' };
  return { algorithm, spki: keys.publicKey.toString('base64') };
}
