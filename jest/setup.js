Object.assign(global, global.nodeHttp);

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock('expo-constants', () => {
  const { build } = require('../app.config');
  const { default: constants, ...rest } = jest.requireActual('expo-constants');
  const expoConfig = { value: { extra: { build } } };
  return { ...rest, __esModule: true, default: Object.create(constants, { expoConfig }) };
});

// What a test leaves unread would be asked for again after its end.
afterAll(() => require('qmt-app-basic-module/src/DataChanges').DataChanges.rest());
