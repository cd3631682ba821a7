const untouched =
  'expo|@expo|react-native|@react-native|@react-navigation|@quidone|@shopify|@noble|mobx|mobx-react|mobx-react-lite|big\\.js|qmt-app-basic-module|jpush-react-native|jcore-react-native|@bugsnag';

module.exports = {
  preset: 'jest-expo',
  testEnvironment: '<rootDir>/jest/environment.js',
  setupFilesAfterEnv: ['<rootDir>/jest/setup.js'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/dist/', '/e2e/', '/android/', '/ios/'],
  transformIgnorePatterns: [`node_modules/(?!((jest-)?(${untouched}))[/\\-@.a-z0-9]*)`],
};
