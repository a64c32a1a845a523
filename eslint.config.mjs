/*
 * Holds the lint rules for the app's sources and for the plain scripts around them. The general
 * presets come first, and the blocks after them add rules for the files that they name. A file can
 * fall under several blocks, and where two set the same rule, the later one wins. The rules on
 * promises and on exhaustive switches need type information, which is why the sources are tied to
 * a TypeScript project.
 */
import js from '@eslint/js';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/** Who may import whom: `app` joins the features, which rest on `core`, `gateway` and `platform`. */
const LAYERS = ['platform', 'gateway', 'core'];
/**
 * Each layer may import itself and the layers before it in the list, so their order is the rule.
 * For gateway, at index 1, the slice gives platform and gateway, and an import from core is an
 * error. For platform, at index 0, it leaves platform itself and the gateway's config file. The
 * last zone keeps everything outside app from importing app.
 */
const importDirection = [
  ...LAYERS.map((layer, index) => ({
    target: `./src/${layer}`,
    from: './src',
    // The browser's phone stands between the app and the gateway, so it has to know the address.
    except: [...LAYERS.slice(0, index + 1), 'gateway/config.ts'].map((below) => `./${below}`),
  })),
  { target: './src/!(app)/**', from: './src/app' },
];

/**
 * These patterns do not match plain react-native, so that package has its own entry below, which
 * bans single names and not the whole. An exception has to come after these patterns in the group,
 * since a later "!" takes back what an earlier one matched.
 */
const phoneLibraries = ['react-native-*', '@react-native-*', '@react-native-*/*'];

/**
 * The bans on phone libraries and on comparing ids spare src/platform, App.tsx and the tests. The
 * id rule matches === and !== only, so "a._id === b" is an error while "a._id == null" passes.
 * Scripts get their globals by name, because the recommended rules report unknown ones. Browser
 * names such as document are among them, since the end-to-end tests contain functions that run
 * inside the page.
 */
export default tseslint.config(
  { ignores: ['dist/', 'node_modules/', '.cache/'] },
  js.configs.recommended,
  tseslint.configs.recommended,
  {
    files: ['src/**/*.{ts,tsx}', 'index.ts'],
    languageOptions: { parserOptions: { project: './tsconfig.web.json' } },
    plugins: { 'import-x': importX, 'react-hooks': reactHooks },
    settings: {
      'import-x/resolver-next': [
        createTypeScriptImportResolver({ project: './tsconfig.web.json' }),
      ],
    },
    rules: {
      'import-x/no-cycle': 'error',
      'import-x/no-restricted-paths': ['error', { zones: importDirection }],
      '@typescript-eslint/no-floating-promises': 'error',
      // A press may start something asynchronous: that is what screens are for.
      '@typescript-eslint/no-misused-promises': [
        'error',
        { checksVoidReturn: { attributes: false } },
      ],
      '@typescript-eslint/switch-exhaustiveness-check': 'error',
      'react-hooks/rules-of-hooks': 'error',
      'react-hooks/exhaustive-deps': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      // Screens that load on first visit rest on a synchronous, lazy require.
      '@typescript-eslint/no-require-imports': 'off',
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/platform/**', 'src/app/App.tsx', '**/*.test.*'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector:
            "BinaryExpression[operator=/^[!=]==$/] > :matches(Identifier[name='_id'], MemberExpression[property.name='_id'])",
          message: 'Ids come as numbers and as texts: compare them with isSameId.',
        },
      ],
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            {
              group: [...phoneLibraries, '!react-native-safe-area-context', '!react-native-svg'],
              message: 'Phone libraries are reached through src/platform.',
            },
          ],
          paths: [
            {
              name: 'react-native',
              importNames: [
                'Platform',
                'NativeModules',
                'Alert',
                'AppState',
                'BackHandler',
                'PermissionsAndroid',
                'RefreshControl',
                'Linking',
                'Share',
                'InteractionManager',
                'Vibration',
                'I18nManager',
                'Text',
              ],
              message: 'Use the module of src/platform (AppText for texts).',
            },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.{mjs,js}'],
    languageOptions: {
      globals: Object.fromEntries(
        ['process', 'console', 'Buffer', 'URL', 'URLSearchParams', 'setTimeout', 'clearTimeout']
          .concat(['setInterval', 'clearInterval', 'fetch', 'module', 'require', '__dirname'])
          .concat([
            'window',
            'document',
            'localStorage',
            'crypto',
            'AbortController',
            'performance',
            'queueMicrotask',
            'atob',
            'btoa',
            'TextEncoder',
          ])
          .map((name) => [name, 'readonly']),
      ),
    },
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
);
