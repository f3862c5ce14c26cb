import {readdirSync} from 'node:fs'
import {join} from 'node:path'
import {releaseScript, type System} from '~/scripts/releaseBundle'
import {run} from '~/scripts/run'
import {startStand} from '~/stand/startStand'
import {createWalk, type Walk} from './createWalk'
import {type PhoneSettings, startPhone} from './startPhone'

/**
 * Goes through the release script of "android" or "ios": the `roads/` that are named, or all of them side by side, each
 * on a phone of its own. Prints the faults, and with VERBOSE=1 also what the script logs.
 */
const [, , name, road, ...others] = process.argv
const system: System = name === 'ios' ? 'ios' : 'android'

interface Road {
  go(walk: Walk): Promise<void>
  settings?: PhoneSettings
}

async function goRoad(road: string) {
  const stand = await startStand({appFolder: 'dist/web'})
  const {go, settings}: Road = await import(`./roads/${road}`)
  const phone = startPhone(system, releaseScript(system), stand.url, settings)
  await go(createWalk(system, stand, phone)).catch(error => phone.fault(String(error)))
  for (const [fault, place] of phone.faults) console.log(`${place}: ${fault}`)
  console.log(`${system}, ${road}: ${phone.faults.size} faults`)
  return phone.faults.size === 0
}

const allRoads = () => readdirSync(join(__dirname, 'roads')).map(file => file.replace(/\.ts$/, ''))

async function goSideBySide(roads: string[]) {
  const runs = await Promise.all(roads.map(road => run(`tsx phone-tests/run.ts ${system} ${road}`)))
  console.log(runs.map(({output}) => output.trim()).join('\n'))
  return runs.every(({ok}) => ok)
}

const going = road && others.length === 0 ? goRoad(road) : goSideBySide(road ? [road, ...others] : allRoads())
void going.then(isFaultless => process.exit(isFaultless ? 0 : 1))
