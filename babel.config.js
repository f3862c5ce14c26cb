const {throughDoors} = require('./scripts/bundler/doors')
const {toolkitByName} = require('./scripts/bundler/toolkitByName')

module.exports = api => {
  // A browser runs worklets as plain functions: it needs neither their text nor the phones' branches.
  const isWeb = api.caller(caller => caller?.platform === 'web')
  // The plugin adds to its options with every file, and Jest makes its cache key of them: hence `toJSON`.
  const worklets = {omitNativeOnlyData: isWeb, substituteWebPlatformChecks: isWeb, toJSON: () => isWeb}
  return {
    presets: [['babel-preset-expo', {reanimated: false, worklets: false}]],
    plugins: [['react-native-worklets/plugin', worklets]],
    env: {
      production: {plugins: isWeb ? [throughDoors, toolkitByName] : [throughDoors]},
      test: {plugins: ['./scripts/jest/importAsRequire', './scripts/jest/lazyDoors']},
    },
  }
}
