Object.assign(global, global.nodeHttp);

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Sets what the bundler writes into the app.
require('../app.config');

// Shorter than a test, which then says what it waited for.
require('@testing-library/react-native').configure({ asyncUtilTimeout: 60_000 });

// What a test leaves unread would be asked for again after its end, and a toast holds the process as long as it stands.
afterAll(() => {
  require('qmt-app-basic-module/src/DataChanges').DataChanges.rest();
  const { Toast } = require('../src/platform/Toast');
  Toast.isShow = false;
  Toast.hide();
});
