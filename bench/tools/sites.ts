import {copyFile, mkdir} from 'node:fs/promises'
import {join} from 'node:path'
import {builtOrStop} from '../../scripts/builtOrStop'
import {ROOT, run} from '../../scripts/run'
import {buildWebApp} from '../../scripts/webApp'
import {startStand} from '../../stand/startStand'
import {once} from './once'

const APP = 'dist/bench/app'
const REFERENCE = 'dist/bench/reference'

/** The app, in a folder of its own: a running `npm start` keeps the one that it serves. */
export const appSite = once(async () => {
  await builtOrStop('app', buildWebApp(APP))
  return startStand({appFolder: join(ROOT, APP)})
})

/** The bare page, served as the app is, so that headers and address are alike. */
export const referenceSite = once(async () => {
  const folder = join(ROOT, REFERENCE)
  await mkdir(folder, {recursive: true})
  await copyFile(join(ROOT, 'bench/reference/index.html'), join(folder, 'index.html'))
  await builtOrStop(
    'bare page',
    run(
      `expo export:embed --platform web --entry-file bench/reference/index.tsx --dev false --bundle-output ${REFERENCE}/index.js`,
    ),
  )
  return startStand({appFolder: folder})
})
