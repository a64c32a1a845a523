const path = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');
const { FileStore } = require('metro-cache');

const defaults = getDefaultConfig(__dirname);

/** In the browser build, what libraries know as `react-native` is our toolkit. */
const WEB_MODULES = {
  'react-native': path.join(__dirname, 'src/platform/browser/toolkit.ts'),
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

module.exports = mergeConfig(defaults, {
  cacheStores: [new FileStore({ root: path.join(__dirname, '.cache/metro') })],
  resolver: {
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
      transform: { experimentalImportSupport: true, inlineRequires: true },
    }),
  },
});
