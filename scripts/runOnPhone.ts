import {execFile, spawn} from 'node:child_process'
import {invitation} from './invitation'
import {EXPO_SETTINGS} from './run'
import {SHARED_KEYS} from './sharedKeys'
import {startStandOrStop} from './standOrStop'

const FORWARD_AGAIN_MS = 3000

/** A debug build on a connected Android phone, an emulator or a simulator, with the marketplace of this machine. */
async function runOnPhone(system?: string) {
  const stand = await startStandOrStop()
  console.log(`${invitation(stand.url)}\n`)

  // Android's "localhost" is the phone itself. An emulator may come up only during the build, hence again and again.
  const port = `tcp:${new URL(stand.url).port}`
  if (system === 'android')
    setInterval(() => execFile('adb', ['reverse', port, port], () => {}), FORWARD_AGAIN_MS)

  const settings = {EXPO_PUBLIC_API_ORIGIN: stand.url, ...SHARED_KEYS}
  const build = spawn('expo', [`run:${system}`], {
    stdio: 'inherit',
    env: {...process.env, ...EXPO_SETTINGS, ...settings},
  })
  build.on('exit', code => process.exit(code ?? 1))
}

void runOnPhone(process.argv[2])
