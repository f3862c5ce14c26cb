/*
 * Finds a free port, starts the stand with the bundler's address on it, then starts Expo on that
 * port and prints how to sign in. The port has to be known first, since both sides need it.
 */
import {spawn} from 'node:child_process'
import {once} from 'node:events'
import {type AddressInfo, createServer} from 'node:net'
import {invitation} from './invitation'
import {EXPO_SETTINGS} from './run'
import {startStandOrStop} from './standOrStop'
import {WEB_SETTINGS} from './webApp'

/** The app with fast refresh and its marketplace on one address. */
async function dev() {
  const port = String(await freePort())
  const stand = await startStandOrStop({bundler: new URL(`http://localhost:${port}`)})
  const bundler = spawn('expo', ['start', '--port', port], {
    stdio: 'inherit',
    env: {...process.env, ...EXPO_SETTINGS, ...WEB_SETTINGS},
  })
  // The code is null when a signal ended the bundler, which counts as a failure.
  bundler.on('exit', code => process.exit(code ?? 1))
  console.log(`${invitation(stand.url)}\n`)
}

async function freePort() {
  // Port 0 lets the system choose a free one.
  const server = createServer().listen(0, '127.0.0.1')
  await once(server, 'listening')
  const {port} = server.address() as AddressInfo
  // Expo can take the port only after this server has let it go.
  await once(server.close(), 'close')
  return port
}

void dev()
