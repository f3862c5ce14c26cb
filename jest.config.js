const aliases = {
  '^~/platform/sqlite$': '<rootDir>/scripts/jest/sqliteInMemory.ts',
  // This build needs no file beside it, which it could not find from jsdom.
  '^sql\\.js$': 'sql.js/dist/sql-wasm-inline.js',
  '^@vandro/(.*)$': '<rootDir>/packages/$1',
  '^~/(.*)$': '<rootDir>/$1',
}

const ignored = ['<rootDir>/node_modules/', '<rootDir>/dist/', '<rootDir>/e2e/']

/** Published in a syntax that only a bundler reads. The preset knows those of the toolkit itself. */
const UNCOMPILED_PACKAGES = [
  '@ronradtke/react-native-markdown-display',
  'stringify-entities',
  'character-entities',
]

// Its watch plugins belong to a whole configuration, not to one project of it.
const {watchPlugins, ...web} = require('jest-expo/web/jest-preset')

/** Plain functions and the stand run in Node; whatever draws runs in jsdom, as in the browser. */
module.exports = {
  // What lies behind a door is translated when a test first uses it, which takes seconds with a cold cache.
  testTimeout: 180_000,
  projects: [
    {
      displayName: 'node',
      testEnvironment: 'node',
      testMatch: ['**/*.test.ts'],
      testPathIgnorePatterns: ignored,
      moduleNameMapper: aliases,
      // As for a server: settings are read from the environment and not from a bundle.
      transform: {'\\.tsx?$': ['babel-jest', {caller: {name: 'node', isServer: true}}]},
    },
    {
      ...web,
      displayName: 'components',
      testEnvironment: '<rootDir>/scripts/jest/browserEnvironment.js',
      testMatch: ['**/*.test.tsx'],
      testPathIgnorePatterns: ignored,
      // The first pattern that fits wins, and the preset's own first one leads libraries to the phone's toolkit.
      moduleNameMapper: {'^react-native$': 'react-native-web', ...aliases, ...web.moduleNameMapper},
      transformIgnorePatterns: web.transformIgnorePatterns.map(pattern =>
        pattern.replace('(?!(', `(?!(${UNCOMPILED_PACKAGES.join('|')}|`),
      ),
      setupFiles: [...(web.setupFiles ?? []), '<rootDir>/scripts/jest/jsdomStandIns.ts'],
      setupFilesAfterEnv: [...(web.setupFilesAfterEnv ?? []), '<rootDir>/scripts/jest/patience.ts'],
    },
  ],
}
