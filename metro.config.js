const {getDefaultConfig} = require('expo/metro-config')
const {fingerprintOfDoors} = require('./scripts/bundler/doors')
const {toolkitByName} = require('./scripts/bundler/toolkitByName')

// The step of a native build that lists the pictures comes here without having read it. What the shell gives stays.
process.loadEnvFile(`${__dirname}/.env`)

const config = getDefaultConfig(__dirname)

// SQLite in a browser is a WebAssembly file.
config.resolver.assetExts.push('wasm')

const {EXPO_PUBLIC_API_ORIGIN, EXPO_PUBLIC_PUSH_SENDER_SALT, EXPO_PUBLIC_TEST_BUILD} = process.env

function endWithout(setting, need) {
  if (setting) return
  console.error(need)
  process.exit(1)
}

config.transformer.getTransformOptions = async (_entries, {dev, platform}) => {
  // Only here is it known for which platform the app is built.
  if (platform !== 'web') {
    endWithout(
      EXPO_PUBLIC_API_ORIGIN,
      'A build for phones needs the servers: set EXPO_PUBLIC_API_ORIGIN, as in https://api.zelko.example',
    )
    endWithout(
      dev || EXPO_PUBLIC_TEST_BUILD === '1' || EXPO_PUBLIC_PUSH_SENDER_SALT,
      'Without the salt of the push sender a release gets no pushes: set EXPO_PUBLIC_PUSH_SENDER_SALT',
    )
  }
  // A module runs when something of it is first used, and not when the app starts.
  return {transform: {experimentalImportSupport: true, inlineRequires: true}}
}

// The app's own page asks by the marketplace. Any other in the developer's browser that asks here could read the code.
config.server.enhanceMiddleware = answer => (request, response, next) =>
  /-site$/.test(request.headers['sec-fetch-site'])
    ? response.writeHead(403).end()
    : answer(request, response, next)

// The settings are written into the translated files. Without them in the key, a release could be made of a test build's files.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
config.cacheVersion = JSON.stringify([fingerprintOfDoors(), String(toolkitByName), settings.sort()])

module.exports = config
