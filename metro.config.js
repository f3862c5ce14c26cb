const {getDefaultConfig} = require('expo/metro-config')
const {fingerprintOfDoors} = require('./scripts/bundler/doors')
const {toolkitByName} = require('./scripts/bundler/toolkitByName')

const config = getDefaultConfig(__dirname)

// SQLite in a browser is a WebAssembly file.
config.resolver.assetExts.push('wasm')

config.transformer.getTransformOptions = async (_entries, {platform}) => {
  // Only here is it known for which platform the app is built.
  if (platform !== 'web' && !process.env.EXPO_PUBLIC_API_ORIGIN) {
    console.error(
      'A build for phones needs the servers: set EXPO_PUBLIC_API_ORIGIN, as in https://api.zelko.example',
    )
    process.exit(1)
  }
  // A module runs when something of it is first used, and not when the app starts.
  return {transform: {experimentalImportSupport: true, inlineRequires: true}}
}

// The settings are written into the translated files. Without them in the key, a release could be made of a test build's files.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify([fingerprintOfDoors(), String(toolkitByName), settings.sort()])

module.exports = config
