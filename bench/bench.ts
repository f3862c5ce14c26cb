import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {stop} from '../scripts/stop'
import type {Measure} from './measurement'
import {HEADING, tableLine} from './tools/table'

/** How fast the app is, beside a bare page of the same rows. `npm run bench start` runs one measurement alone. */

const FOLDER = join(__dirname, 'measurements')
const known = readdirSync(FOLDER).map(file => file.replace('.ts', ''))

async function bench(names: string[]) {
  const unknown = names.find(name => !known.includes(name))
  if (unknown) stop(`There is no measurement "${unknown}": choose from ${known.join(', ')}`)

  console.log(HEADING)
  for (const name of names) {
    const {measure}: {measure: Measure} = await import(join(FOLDER, name))
    for (const result of await measure()) console.log(tableLine(name, result))
  }
  process.exit()
}

const asked = process.argv.slice(2)
void bench(asked.length ? asked : known)
