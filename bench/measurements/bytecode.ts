import {readdir, rm, stat} from 'node:fs/promises'
import {join} from 'node:path'
import {run} from '../../scripts/run'
import type {Measure} from '../measurement'
import {BUILDS, built} from '../tools/sites'

const FOLDER = join(BUILDS, 'android')

/** What the phone's engine loads. */
export const measure: Measure = async () => {
  await rm(FOLDER, {recursive: true, force: true})
  built('Android app', await run(`expo export --platform android --output-dir ${FOLDER}`))
  const files = (await readdir(FOLDER, {recursive: true})).filter(name => name.endsWith('.hbc'))
  const sizes = await Promise.all(files.map(async name => (await stat(join(FOLDER, name))).size))
  return [
    {
      what: 'Android bytecode',
      unit: 'KB',
      app: [sizes.reduce((sum, size) => sum + size, 0) / 1000],
      remark: 'one build, as the size does not vary',
    },
  ]
}
