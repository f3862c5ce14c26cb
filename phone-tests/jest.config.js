// The app as a phone runs it: its own entry and the phone's drivers, with only the native modules replaced.
const path = require('node:path')

const rootDir = path.join(__dirname, '..')

/** Published in a syntax that only a bundler reads. */
const UNCOMPILED =
  '@ronradtke|@gorhom|@shopify|@native-html|stringify-entities|character-entities|immer|react-redux|@reduxjs|uuid|sanitize-html|htmlparser2'

function project(platform) {
  const {watchPlugins, ...preset} = require(`jest-expo/${platform}/jest-preset`)
  return {
    ...preset,
    rootDir,
    displayName: platform,
    testMatch: ['<rootDir>/phone-tests/*.phone.tsx'],
    roots: ['<rootDir>/phone-tests'],
    resolver: '<rootDir>/phone-tests/device/resolver.js',
    moduleNameMapper: {
      ...preset.moduleNameMapper,
      '^sql\\.js$': 'sql.js/dist/sql-wasm-inline.js',
      '^@vandro/(.*)$': '<rootDir>/packages/$1',
      '^~/(.*)$': '<rootDir>/$1',
    },
    transformIgnorePatterns: preset.transformIgnorePatterns.map(p => p.replace('(?!(', `(?!(${UNCOMPILED}|`)),
    setupFiles: [
      ...preset.setupFiles,
      'react-native-gesture-handler/jestSetup.js',
      '<rootDir>/phone-tests/device/network.js',
      '<rootDir>/phone-tests/device/nativeModules.js',
    ],
  }
}

// The phone's own fetch, as in `.env`.
process.env.EXPO_PUBLIC_USE_RN_FETCH = '1'

module.exports = {rootDir, testTimeout: 600_000, projects: ['android', 'ios'].map(project)}
