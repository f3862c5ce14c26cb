import {spawn} from 'node:child_process'
import {startStandOrStop} from './standOrStop'
import {WEB_SETTINGS} from './webApp'

const BUNDLER = new URL('http://localhost:8081')

/** The app with fast refresh and its marketplace on one address. */
async function dev() {
  const stand = await startStandOrStop({bundler: BUNDLER})
  const bundler = spawn('expo', ['start', '--port', BUNDLER.port], {
    stdio: 'inherit',
    env: {...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...WEB_SETTINGS},
  })
  bundler.on('exit', code => process.exit(code ?? 1))
  console.log(
    `The app, signed in, once the bundler is ready:\n${stand.url}/?authToken=${stand.signIn('marina')}\n`,
  )
}

dev()
