// Tests run on the browser build's toolkit and platform twins.
module.exports = {
  // Machines under load are slow, not wrong: on a first run one test translates the whole app.
  testTimeout: 300_000,
  testEnvironment: '<rootDir>/src/platform/browser/jestEnvironment.js',
  // Jest is slow to look up globals, and async code needs these at every step.
  sandboxInjectedGlobals: ['Promise', 'Symbol', 'Object', 'Array', 'Map', 'Error'],
  // A page has none.
  fakeTimers: { doNotFake: ['setImmediate', 'clearImmediate'] },
  testMatch: ['<rootDir>/src/**/*.test.{ts,tsx}'],
  moduleFileExtensions: ['web.tsx', 'web.ts', 'web.js', 'tsx', 'ts', 'js', 'mjs', 'json'],
  moduleNameMapper: {
    '^react-native$': '<rootDir>/src/platform/browser/toolkit.ts',
    '^react-native-web/exports/(\\w+)$':
      '<rootDir>/node_modules/react-native-web/dist/exports/$1/index.js',
    '\\.(ttf|woff2|mp3|wav|png)$': '<rootDir>/src/platform/browser/assetStub.ts',
  },
  transform: { '\\.([jt]sx?|css)$': 'babel-jest' },
  transformIgnorePatterns: [
    '/node_modules/(?!(@react-native|react-native|react-native-web|@react-navigation|@noble|jsqr)[^/]*/)',
  ],
  setupFiles: ['<rootDir>/src/platform/browser/jestSetup.ts', '<rootDir>/src/app/jestSetup.ts'],
};
