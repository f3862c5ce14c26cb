/*
 * Exports the Android app with the release settings and adds up the sizes of the bytecode files
 * that come out. The figure is in thousands of bytes.
 */
import {readdir, rm, stat} from 'node:fs/promises'
import {join} from 'node:path'
import {builtOrStop} from '../../scripts/builtOrStop'
import {RELEASE_SETTINGS} from '../../scripts/releaseBundle'
import {ROOT, run} from '../../scripts/run'
import type {Measure} from '../measurement'

const OUTPUT = 'dist/bench/android'

/** What the phone's engine loads. */
export const measure: Measure = async () => {
  const folder = join(ROOT, OUTPUT)
  // Files left by an earlier export would be added to the sum.
  await rm(folder, {recursive: true, force: true})
  await builtOrStop(
    'Android app',
    run(`expo export --platform android --output-dir ${OUTPUT}`, RELEASE_SETTINGS),
  )

  // The names found are relative to the folder, subfolders included, so each is joined to it again
  // before its size is read.
  const files = (await readdir(folder, {recursive: true})).filter(name => name.endsWith('.hbc'))
  const sizes = await Promise.all(files.map(async name => (await stat(join(folder, name))).size))
  const kilobytes = sizes.reduce((sum, size) => sum + size, 0) / 1000
  return [
    {what: 'Android bytecode', unit: 'KB', app: [kilobytes], remark: 'one build, as the size does not vary'},
  ]
}
