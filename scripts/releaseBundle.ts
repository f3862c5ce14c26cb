import {readdirSync, readFileSync} from 'node:fs'
import {join} from 'node:path'
import {ROOT, type Run, run} from './run'

const ORIGIN = 'https://api.release.test'

/** Names that only the gallery, the hand of the tests and the fakes bring into a script. */
const OF_TEST_BUILDS = ['older-marks', 'markOrderOpened', 'fakeSnippet', 'fakePage', 'fakeMessage']

/** Builds the script that a store would get, and every driver beside it, and looks into the script. */
export async function buildRelease(platform: 'android' | 'ios'): Promise<Run> {
  const settings = {EXPO_PUBLIC_API_ORIGIN: ORIGIN}
  const app = await run(`expo export --platform ${platform} --output-dir dist/${platform}`, settings)
  if (!app.ok) return app

  const folder = join(ROOT, 'dist', platform, '_expo/static/js', platform)
  const script = readdirSync(folder)
    .map(file => readFileSync(join(folder, file), 'latin1'))
    .join('')
  if (!script.includes(ORIGIN))
    return {ok: false, output: 'The script was made with the settings of another build.'}
  const strays = OF_TEST_BUILDS.filter(name => script.includes(name))
  if (strays.length > 0)
    return {ok: false, output: `The release holds what is meant for tests: ${strays.join(', ')}`}

  return run(
    `expo export:embed --platform ${platform} --entry-file platform/everyDriver.ts --dev false --bundle-output dist/${platform}/drivers.js`,
    settings,
  )
}
