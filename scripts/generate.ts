/*
 * Hashes the generated files and their sources, and runs the generators one after another if the
 * hash differs from the stored one.
 */
import {createHash} from 'node:crypto'
import {existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync} from 'node:fs'
import {dirname, join} from 'node:path'
import {ROOT, run} from './run'

/** Writes all generated code, unless neither that nor what it is made from has changed since the last time. */

const ROOMS = [
  'app',
  'entities',
  'gateway',
  'libs',
  'modules',
  'packages',
  'scripts',
  'shared/ui/uikit/icons',
]
const MADE_OR_MAKING =
  /\.graphql$|\.generated\.ts$|^gateway\/codegen\/|generateIcons\.ts$|iconNames\.json$|sizedIconName\.ts$/
const LAST_STATE = join(ROOT, 'dist/generated')

function stateOfFiles() {
  // Another version of a library may generate other code from the same sources.
  const hash = createHash('sha1').update(readFileSync(join(ROOT, 'package-lock.json')))
  // Sorted names and forward slashes give the same hash whatever order or separator the system
  // uses. The path is hashed along with the content, so a renamed file counts as a change.
  for (const room of ROOMS)
    for (const name of readdirSync(join(ROOT, room), {recursive: true, encoding: 'utf8'}).sort()) {
      const path = `${room}/${name.replaceAll('\\', '/')}`
      if (MADE_OR_MAKING.test(path)) hash.update(path).update(readFileSync(join(ROOT, path)))
    }
  return hash.digest('hex')
}

async function generate() {
  if (existsSync(LAST_STATE) && readFileSync(LAST_STATE, 'utf8') === stateOfFiles()) return
  for (const script of ['scripts/generateIcons.ts', 'gateway/codegen/generate.ts']) {
    const {ok, output} = await run(`tsx ${script}`)
    // Ending before the state is written makes the next run try again.
    if (!ok) {
      console.error(output)
      process.exit(1)
    }
  }
  mkdirSync(dirname(LAST_STATE), {recursive: true})
  // Hashed anew, because the scripts have just rewritten files that count.
  writeFileSync(LAST_STATE, stateOfFiles())
}

void generate()
