import { defineConfig } from '@playwright/test';
import { findBrowser } from './e2e/findBrowser';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.e2e.ts',
  outputDir: '.cache/e2e',
  globalSetup: './e2e/buildFirst.ts',
  fullyParallel: true,
  workers: '50%',
  // Long enough for a busy machine.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  reporter: 'list',
  use: {
    // Otherwise a wrong label fails only at the end of the journey's time.
    actionTimeout: 60_000,
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    locale: 'zh-CN',
    screenshot: 'only-on-failure',
    launchOptions: { executablePath: findBrowser() },
  },
});
