Object.assign(global, global.nodeHttp);

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Sets the build settings, which the bundler otherwise writes into the app.
require('../app.config');

// Shorter than the timeout of a test, so that the error names the missing element.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 60_000 });

// Stops the timers of the app: they would send requests after the test, and keep the process alive.
afterAll(() => {
  require('qmt-app-basic-module/src/DataChanges').DataChanges.pause();
  const { Toast } = require('../src/platform/Toast');
  require('mobx').runInAction(() => {
    Toast.isShow = false;
    Toast.hide();
  });
});
