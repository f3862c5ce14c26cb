import {copyFile, mkdir} from 'node:fs/promises'
import {join} from 'node:path'
import {ROOT, type Run, run} from '../../scripts/run'
import {stop} from '../../scripts/stop'
import {startStand} from '../../stand/startStand'
import {once} from './once'

export const BUILDS = join(ROOT, 'dist/bench')

const APP = join(BUILDS, 'app')
const REFERENCE = join(BUILDS, 'reference')

/** The app as the stand serves it, built for the bench alone: a running `npm start` keeps its own. */
export const appSite = once(async () => {
  built('app', await run(`expo export --platform web --output-dir ${APP}`, {EXPO_PUBLIC_TEST_BUILD: '1'}))
  return startStand({appFolder: APP})
})

/** The bare page, from a stand of its own, so that headers and address are alike. */
export const referenceSite = once(async () => {
  await mkdir(REFERENCE, {recursive: true})
  await copyFile(join(ROOT, 'bench/reference/index.html'), join(REFERENCE, 'index.html'))
  built(
    'reference page',
    await run(
      `expo export:embed --platform web --entry-file bench/reference/index.tsx --dev false --bundle-output ${REFERENCE}/index.js`,
    ),
  )
  return startStand({appFolder: REFERENCE})
})

export function built(what: string, {ok, output}: Run) {
  if (!ok) stop(`The ${what} can't be built:\n${output}`)
}
