import {buildRelease} from './releaseBundle'
import {type Run, run} from './run'
import {stop} from './stop'
import {buildWebApp} from './webApp'

/** All that must hold before a change lands. `npm test browser` runs one step alone. */

const STEPS: Record<string, () => Promise<Run>> = {
  types: async () => {
    const app = await run('tsc')
    return app.ok ? run('tsc -p tsconfig.node.json') : app
  },
  lint: () => run('biome check --error-on-warnings .'),
  unit: () => run('jest'),
  browser: async () => {
    const build = await buildWebApp()
    return build.ok ? run('playwright test') : build
  },
  phone: () => run('jest -c phone-tests/jest.config.js --forceExit'),
  android: () => buildRelease('android'),
  ios: () => buildRelease('ios'),
}

/** Of a step that has passed, only this is worth reading: "192 passed". */
const TEST_COUNT = /(?<=^Tests: +|^ +)\d+ passed/m

async function test(names: string[]) {
  let failed = 0
  for (const name of names) {
    const step = STEPS[name]
    if (!step) stop(`There is no step "${name}": choose from ${Object.keys(STEPS).join(', ')}`)
    const started = Date.now()
    const {ok, output} = await step()
    console.log(`${ok ? '✓' : '✗'} ${name}, ${Math.round((Date.now() - started) / 1000)} s`)
    if (ok) {
      const count = TEST_COUNT.exec(output)
      if (count) console.log(`  ${count[0]}`)
    } else {
      failed += 1
      console.log(output)
    }
  }
  console.log(`${names.length - failed} passed, ${failed} failed`)
  process.exit(failed ? 1 : 0)
}

const asked = process.argv.slice(2)
void test(asked.length ? asked : Object.keys(STEPS))
