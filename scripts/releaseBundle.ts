import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {ROOT, type Run, run} from './run'
import {SHARED_KEYS} from './sharedKeys'

export type System = 'android' | 'ios'

const ORIGIN = 'https://api.release.test'

export const RELEASE_SETTINGS = {
  EXPO_PUBLIC_API_ORIGIN: ORIGIN,
  ...SHARED_KEYS,
}

/** Of the phones' script engine, for each kind of machine. */
const COMPILERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'osx-bin/hermesc',
  linux: 'linux64-bin/hermesc',
  win32: 'win64-bin/hermesc.exe',
}

/** Names that only the gallery, the hand of the tests and the fakes bring into a script. */
const OF_TEST_BUILDS = ['older-marks', 'markOrderOpened', 'fakeSnippet', 'fakePage', 'fakeMessage']

/** The script of the last build. */
export function releaseScript(system: System) {
  const folder = join(ROOT, 'dist', system, '_expo/static/js', system)
  const [file, ...others] = readdirSync(folder).filter(name => name.endsWith('.js'))
  if (!file || others.length > 0) throw new Error(`There is not one script in ${folder}`)
  return join(folder, file)
}

/** Builds the script that a store would get, and every driver beside it, and looks into the script. */
export async function buildRelease(system: System): Promise<Run> {
  // As text, which `phone-tests/` runs. A native build makes it the same way, and compiles it afterwards.
  const app = await run(
    `expo export --platform ${system} --no-minify --no-bytecode --output-dir dist/${system}`,
    RELEASE_SETTINGS,
  )
  if (!app.ok) return app

  const file = releaseScript(system)
  const script = readFileSync(file, 'utf8')
  if (!script.includes(ORIGIN))
    return {ok: false, output: 'The script was made with the settings of another build.'}
  const strays = OF_TEST_BUILDS.filter(name => script.includes(name))
  if (strays.length > 0)
    return {ok: false, output: `The release holds what is meant for tests: ${strays.join(', ')}`}

  const compiler = `../hermes-compiler/hermesc/${COMPILERS[process.platform]}`
  const compiled = await run(`${compiler} -O -w -emit-binary -out dist/${system}/script.hbc ${file}`)
  if (!compiled.ok) return compiled

  return run(
    `expo export:embed --platform ${system} --entry-file platform/everyDriver.ts --dev false --bundle-output dist/${system}/drivers.js`,
    RELEASE_SETTINGS,
  )
}
