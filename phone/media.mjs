// The camera, the gallery and the loudspeaker.
import { CACHE } from './files.mjs';

const none = () => {};
const CAMERA = 'android.permission.CAMERA';
/** What every photo of this phone holds. */
export const PICTURE = Buffer.from('a picture');

/** A value as Android's `ReadableMap` reads it: numbers and truth values have no default. */
function option(options, name, kind) {
  const value = options[name];
  if (value === undefined && kind !== 'string') throw new Error(`NoSuchKeyException: ${name}`);
  // Null lands here rather than above, since its `typeof` is 'object', and so does a number sent
  // as text: `quality: '1'` throws this second error.
  if (value !== undefined && typeof value !== kind) {
    throw new Error(`UnexpectedNativeTypeException: ${name} is no ${kind}`);
  }
  return value;
}

/** @param {import('./phone.mjs').PhoneState} phone */
export function mediaModules({ files }) {
  return {
    ImagePicker: {
      launchImageLibrary(options, done) {
        const numbers = ['selectionLimit', 'quality', 'maxHeight', 'maxWidth', 'durationLimit'];
        // What `option` returns is dropped here; the loops run for its throw alone. They come
        // before the write, so a refused call leaves no file and never reaches `done`.
        for (const name of numbers) option(options, name, 'number');
        for (const name of ['includeBase64', 'includeExtra', 'saveToPhotos']) {
          option(options, name, 'boolean');
        }
        for (const name of ['cameraType', 'restrictMimeTypes']) {
          if (options[name] === undefined) throw new Error(`NullPointerException: ${name}`);
        }
        const uri = `file://${CACHE}/rn_image_picker_lib_temp_1.jpg`;
        files.write(uri, PICTURE);
        const photo = { uri, type: 'image/jpeg', fileName: 'photo.jpg', width: 40, height: 30 };
        // Without `includeBase64` the key is left out altogether rather than set to undefined.
        // With it, the 9 bytes of PICTURE become 12 characters.
        const content = options.includeBase64 ? { base64: PICTURE.toString('base64') } : {};
        done({ assets: [{ ...photo, ...content }] });
      },
    },
    RNSound: {
      constants: { IsAndroid: true, MainBundlePath: '' },
      prepare: (_file, _key, _options, done) => done(null, { duration: 1 }),
    },
    RNViewShot: {
      captureRef() {
        const uri = `file://${CACHE}/ReactNative-snapshot-image.png`;
        files.write(uri, PICTURE);
        return uri;
      },
    },
  };
}

/**
 * Subscribers of one event. The Set calls them in the order they were added and holds a function
 * added twice only once, so the first `remove` ends it for both. Neither `add` nor `tell` uses
 * `this`, which lets `cameraSession` hand out `started.add` as a bare function.
 */
function listeners() {
  const all = new Set();
  return {
    tell: (...values) => all.forEach((listener) => listener(...values)),
    add(listener) {
      all.add(listener);
      return { remove: () => all.delete(listener) };
    },
  };
}

/**
 * The camera's and the pictures' objects, which reach the app past the bridge.
 *
 * @param {import('./phone.mjs').PhoneState} phone
 * @param {any} scope the global object of the app's scripts
 */
export function nitroModule(phone, scope) {
  // These are called without `phone` in front, which works because `startPhone` binds both before
  // it calls `nitroModule`; unbound, `this.faults` and `this.calls` would fail.
  const { files, report, onCall } = phone;

  // One count serves photos and images alike, so no path repeats on a phone: a photo saved first
  // is VisionCamera_1.jpg, an image after it nitro_image_2.jpg.
  let pictures = 0;
  function savePicture(name) {
    pictures += 1;
    const path = `${CACHE}/${name}_${pictures}.jpg`;
    files.write(path, PICTURE);
    return path;
  }

  const device = (position) => ({
    id: position === 'front' ? '1' : '0',
    position,
    name: position,
    type: 'wide-angle',
    hasFlash: position === 'back',
    hasTorch: position === 'back',
    minZoom: 1,
    maxZoom: 8,
  });

  const photo = () => ({
    width: 1440,
    height: 1080,
    orientation: 'left',
    isMirrored: true,
    timestamp: 1,
    isRawPhoto: false,
    containerFormat: 'jpeg',
    saveToTemporaryFileAsync: async () => savePicture('VisionCamera'),
    dispose: none,
  });

  const output = (kind) => ({
    kind,
    outputOrientation: 'up',
    async capturePhoto() {
      // `findModule` hands NitroModules out without `toModule`, so this call has to be put into
      // `phone.calls` by hand.
      onCall('camera.capturePhoto', []);
      return photo();
    },
  });

  function cameraSession() {
    const [started, stopped, failed, other] = [listeners(), listeners(), listeners(), listeners()];
    return {
      async configure(connections) {
        // The app's scripts run in their own vm context with their own `Error`; one made from this
        // module's global would fail their `instanceof Error`. The permission is looked up on each
        // call, so a later grant counts.
        if (!phone.permissions.has(CAMERA)) throw new scope.Error('The camera was never permitted');
        return connections.map(() => ({
          addSubjectAreaChangedListener: other.add,
          configure: async () => {},
          setZoom: async () => {},
          dispose: none,
        }));
      },
      async start() {
        phone.cameraRuns = true;
        started.tell();
      },
      async stop() {
        phone.cameraRuns = false;
        stopped.tell();
      },
      addOnStartedListener: started.add,
      addOnStoppedListener: stopped.add,
      addOnErrorListener: failed.add,
      addOnInterruptionStartedListener: other.add,
      addOnInterruptionEndedListener: other.add,
      dispose: none,
    };
  }

  function image(width, height) {
    return {
      width,
      height,
      resizeAsync: async (toWidth, toHeight) => image(toWidth, toHeight),
      // A remainder other than 0 swaps the sides: 90 or 270 turns 1440 x 1080 into 1080 x 1440,
      // while 180 % 180 is 0 and keeps them.
      rotateAsync: async (degrees) => (degrees % 180 ? image(height, width) : image(width, height)),
      async cropAsync(left, top, right, bottom) {
        // The arguments are edges, not a size. On 1440 x 1080, (240, 0, 1200, 1080) gives 960 x
        // 1080; a right edge of 1440 still fits, 1441 is refused, and so is an empty crop where
        // right equals left.
        if (
          left < 0 ||
          top < 0 ||
          right > width ||
          bottom > height ||
          right <= left ||
          bottom <= top
        )
          throw new scope.Error('x + width must be <= bitmap.width()');
        return image(right - left, bottom - top);
      },
      saveToTemporaryFileAsync: async () => savePicture('nitro_image'),
      dispose: none,
    };
  }

  const makers = {
    CameraFactory: () => ({
      createCameraSession: async () => cameraSession(),
      createDeviceFactory: async () => ({
        cameraDevices: [device('front'), device('back')],
        getDefaultCamera: device,
        addOnCameraDevicesChangedListener: () => ({ remove: none }),
      }),
      createPhotoOutput: () => output('photo'),
      createPreviewOutput: () => output('preview'),
      createOrientationManager: (source) => ({
        source,
        currentOrientation: 'up',
        startOrientationUpdates: (tell) => tell('up'),
        stopOrientationUpdates: none,
      }),
    }),
    BarcodeScannerFactory: () => ({
      createBarcodeScannerOutput({ onBarcodeScanned }) {
        phone.showCode = (text) => onBarcodeScanned([{ rawValue: text }]);
        return output('codes');
      },
    }),
    ImageFactory: () => ({
      async loadFromFileAsync(path) {
        files.read(path);
        return image(1440, 1080);
      },
    }),
    ImageUtils: () => ({
      supportsHeicLoading: false,
      supportsHeicWriting: false,
      thumbHashToBase64String: () => '',
      thumbhashFromBase64String: () => new ArrayBuffer(0),
    }),
    ImageLoaderFactory: () => ({}),
    FrameConverter: () => ({}),
  };

  return {
    install() {
      Object.assign(scope, { __nitroJsiCache: {}, __nitroDispatcher: {} });
      scope.NitroModulesProxy = {
        name: 'NitroModules',
        version: phone.nitroVersion,
        buildType: 'release',
        hasHybridObject: (name) => name in makers,
        createHybridObject(name) {
          // Reported first, because the next line throws a TypeError for an unknown name and the
          // app might catch it; the fault stays on the phone either way.
          if (!makers[name]) report(`Nobody plays the native object ${name}`);
          return makers[name]();
        },
        box: (value) => ({ unbox: () => value }),
        hasNativeState: () => true,
      };
      return undefined;
    },
  };
}
