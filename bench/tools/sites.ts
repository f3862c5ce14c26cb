import {copyFile, mkdir} from 'node:fs/promises'
import {join} from 'node:path'
import {ROOT} from '../../scripts/run'
import {startStand} from '../../stand/startStand'
import {buildOrStop} from './buildOrStop'
import {once} from './once'

const APP = 'dist/bench/app'
const REFERENCE = 'dist/bench/reference'

/** The app, in a folder of its own: a running `npm start` keeps the one that it serves. */
export const appSite = once(async () => {
  await buildOrStop('app', `expo export --platform web --output-dir ${APP}`, {EXPO_PUBLIC_TEST_BUILD: '1'})
  return startStand({appFolder: join(ROOT, APP)})
})

/** The bare page, served as the app is, so that headers and address are alike. */
export const referenceSite = once(async () => {
  const folder = join(ROOT, REFERENCE)
  await mkdir(folder, {recursive: true})
  await copyFile(join(ROOT, 'bench/reference/index.html'), join(folder, 'index.html'))
  await buildOrStop(
    'bare page',
    `expo export:embed --platform web --entry-file bench/reference/index.tsx --dev false --bundle-output ${REFERENCE}/index.js`,
  )
  return startStand({appFolder: folder})
})
