import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {stop} from '../scripts/stop'
import type {Measure} from './measurement'
import {HEADING, tableLine} from './tools/table'

/**
 * How fast the app is. `npm run bench` runs what lies in `measurements/`; `npm run bench start` runs one alone, and
 * that is the only way to the slow ones in `onRequest/`.
 */

const filesIn = (folder: string) =>
  readdirSync(join(__dirname, folder)).map(
    file => [file.replace('.ts', ''), join(__dirname, folder, file)] as const,
  )

const usual = new Map(filesIn('measurements'))
const known = new Map([...usual, ...filesIn('onRequest')])

async function bench(names: string[]) {
  const unknown = names.find(name => !known.has(name))
  if (unknown) stop(`There is no measurement "${unknown}": choose from ${[...known.keys()].join(', ')}`)

  console.log(HEADING)
  for (const name of names) {
    const {measure}: {measure: Measure} = await import(String(known.get(name)))
    for (const result of await measure()) console.log(tableLine(name, result))
  }
  process.exit()
}

const asked = process.argv.slice(2)
void bench(asked.length ? asked : [...usual.keys()])
