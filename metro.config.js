const {getDefaultConfig} = require('expo/metro-config')
const {fingerprintOfDoors} = require('./scripts/bundler/doors')

const config = getDefaultConfig(__dirname)

// SQLite in a browser is a WebAssembly file.
config.resolver.assetExts.push('wasm')

// A module runs when something of it is first used, and not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: {experimentalImportSupport: true, inlineRequires: true},
})

config.cacheVersion = fingerprintOfDoors()

module.exports = config
