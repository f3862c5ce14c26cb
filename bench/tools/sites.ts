import {copyFile, mkdir} from 'node:fs/promises'
import {join} from 'node:path'
import once from 'lodash/once'
import {builtOrStop} from '../../scripts/builtOrStop'
import {ROOT, run} from '../../scripts/run'
import {buildWebApp} from '../../scripts/webApp'
import {startStand} from '../../stand/startStand'

export const APP = 'dist/bench/app'

/** The app, in a folder of its own: a running `npm start` keeps the one that it serves. */
export const appSite = once(async () => {
  await builtOrStop('app', buildWebApp(APP))
  return startStand({appFolder: join(ROOT, APP)})
})

/** A bare page, served as the app is, so that headers and address are alike. */
const bareSite = (entry: string) =>
  once(async () => {
    const output = `dist/bench/reference-${entry}`
    await mkdir(join(ROOT, output), {recursive: true})
    await copyFile(join(ROOT, 'bench/reference/index.html'), join(ROOT, output, 'index.html'))
    await builtOrStop(
      'bare page',
      run(
        `expo export:embed --platform web --entry-file bench/reference/${entry}.tsx --dev false --bundle-output ${output}/index.js`,
      ),
    )
    return startStand({appFolder: join(ROOT, output)})
  })

export const referenceSite = bareSite('index')
export const listReferenceSite = bareSite('list')
