import {defineConfig} from '@playwright/test'

// The marketplace words its dates in the machine's time zone, and the app in the phone's: they are one.
process.env.TZ = 'Europe/Moscow'

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.test.ts',
  outputDir: 'test-results',
  globalSetup: './e2e/browser/prepareBrowser.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  // Room for a slow or busy machine. A test that passes waits no longer for it.
  timeout: 120_000,
  expect: {timeout: 20_000},
  use: {
    screenshot: 'only-on-failure',
    // The phone that the app is drawn for. The kit reads the size of the screen, not of the window.
    viewport: {width: 412, height: 915},
    screen: {width: 412, height: 915},
    isMobile: true,
    hasTouch: true,
    locale: 'ru-RU',
    timezoneId: process.env.TZ,
  },
})
