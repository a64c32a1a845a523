const { readdirSync } = require('node:fs');
const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { FileStore } = require('metro-cache');

const defaults = getDefaultConfig(__dirname);

/** In the browser build, what libraries know as `react-native` is our toolkit. */
const WEB_MODULES = {
  'react-native': path.join(__dirname, 'src/platform/browser/toolkit.ts'),
  // Only the toolkit itself asks for these two by such names.
  '../../modules/createDOMProps/index.js': path.join(__dirname, 'src/platform/browser/domProps.ts'),
  './createReactDOMStyle.js': path.join(__dirname, 'src/platform/browser/scaledTexts.ts'),
  // The simulated phone has a back button, unlike other browsers.
  './useBackButton': path.join(
    __dirname,
    'node_modules/@react-navigation/native/lib/module/useBackButton.native.js',
  ),
  'react-native/Libraries/Image/AssetRegistry': require.resolve('react-native-web/asset-registry'),
};

/** The web toolkit's parts one by one; its index would load them all at start. */
const TOOLKIT_PART = /^react-native-web\/exports\/(\w+)$/;
const TOOLKIT_FOLDER = path.join(__dirname, 'node_modules/react-native-web/dist/exports');

function webModule(name) {
  const part = TOOLKIT_PART.exec(name)?.[1];
  return part ? path.join(TOOLKIT_FOLDER, part, 'index.js') : WEB_MODULES[name];
}

/**
 * Modules load on their first use, but for what these import: it comes with them. They are loaded
 * while the employee is at the face check, so that home opens at once after it.
 */
const LOADED_WHOLE = [
  /^src\/app\/(MainApp|MainAppStack|routeTable|screenWrappers|hostWork)\.tsx?$/,
  /^src\/home\/(?!HomeLayoutProvider|homeLayout|catalogue)\w+\.tsx?$/,
  /^src\/chat\/calls\/(CallsHost|CallProvider|CallSessionEffects|callEngine)\.tsx?$/,
  /^src\/core\/(cards|IconRow|RowCard|ScreenShell|SoftBanner)\.tsx$/,
  /^node_modules\/@react-navigation\/(elements|native-stack)\/lib\/module\/.*\.js$/,
];

function loadedWhole() {
  const folders = ['src', 'node_modules/@react-navigation'];
  const files = folders.flatMap((folder) =>
    readdirSync(path.join(__dirname, folder), { recursive: true }).map((name) =>
      path.join(folder, name),
    ),
  );
  const whole = files.filter((name) => LOADED_WHOLE.some((pattern) => pattern.test(name)));
  return Object.fromEntries(whole.map((name) => [path.join(__dirname, name), true]));
}

module.exports = mergeConfig(defaults, {
  cacheStores: [new FileStore({ root: path.join(__dirname, '.cache/metro') })],
  resolver: {
    sourceExts: [...defaults.resolver.sourceExts, 'css'],
    resolveRequest: (context, name, platform) => {
      if (platform !== 'web') return context.resolveRequest(context, name, platform);
      const filePath = webModule(name);
      if (filePath) return { type: 'sourceFile', filePath };
      return context.resolveRequest(
        { ...context, preferNativePlatform: false, mainFields: ['browser', 'module', 'main'] },
        name,
        platform,
      );
    },
  },
  serializer: {
    // A browser needs none of the phone runtime's polyfills and set-up.
    getPolyfills: (options) =>
      options.platform === 'web' ? [] : defaults.serializer.getPolyfills(options),
    getModulesRunBeforeMainModule: (entry) =>
      entry.endsWith('.web.ts') ? [] : defaults.serializer.getModulesRunBeforeMainModule(entry),
  },
  transformer: {
    getTransformOptions: async () => ({
      transform: { experimentalImportSupport: true, inlineRequires: { blockList: loadedWhole() } },
    }),
  },
});
