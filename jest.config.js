const aliases = {
  '^@vandro/(.*)$': '<rootDir>/packages/$1',
  '^~/(.*)$': '<rootDir>/$1',
}

const ignored = ['<rootDir>/node_modules/', '<rootDir>/dist/', '<rootDir>/e2e/']

// Its watch plugins belong to a whole configuration, not to one project of it.
const {watchPlugins, ...web} = require('jest-expo/web/jest-preset')

/** Plain functions and the stand run in Node; whatever draws runs in jsdom, as in the browser. */
module.exports = {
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
      moduleNameMapper: {...web.moduleNameMapper, ...aliases},
      setupFiles: [...(web.setupFiles ?? []), '<rootDir>/scripts/jest/jsdomStandIns.ts'],
    },
  ],
}
