const preset = require('jest-expo/jest-preset');

const untouched =
  'expo|qr|@expo|react-native|@react-native|@react-navigation|@quidone|@shopify|@noble|mobx|mobx-react|mobx-react-lite|big\\.js|qmt-app-basic-module|jpush-react-native|jcore-react-native|@bugsnag';

const script = '\\.[jt]sx?$';
const [babel, options] = preset.transform[script];
const plugins = [
  require.resolve('./jest/dynamicImport.js'),
  // The preset compiles `...object` so that getters become plain values. This plugin keeps the getters, as on phones.
  '@babel/plugin-transform-object-rest-spread',
];

module.exports = {
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest/environment.js',
  setupFilesAfterEnv: ['<rootDir>/jest/setup.js'],
  // Long enough for a busy machine.
  testTimeout: 120_000,
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/android/', '/ios/'],
  transform: { [script]: [babel, { ...options, plugins }] },
  transformIgnorePatterns: [`node_modules/(?!((jest-)?(${untouched}))[/\\-@.a-z0-9]*)`],
};
