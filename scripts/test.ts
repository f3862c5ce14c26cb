import memoize from 'lodash/memoize'
import partition from 'lodash/partition'
import {buildRelease, type System} from './releaseBundle'
import {type Run, run} from './run'
import {stop} from './stop'
import {buildWebApp} from './webApp'

/** For the step of its own, and for the one that runs the script. */
const release = memoize(buildRelease)

/** Runs the script that a store would get as a phone does. */
async function runRelease(system: System, roads: string[]) {
  const build = await release(system)
  return build.ok ? run(['tsx phone-tests/run.ts', system, ...roads].join(' ')) : build
}

const UNUSED_HELP = `Nothing outside its file uses such an export: take it away, or only the word "export" or the door's line.
If it is finished and meant to stay, write /** @unreached */ above it; where something uses it now, take that tag away.`

/**
 * All that must hold before a change lands. `npm test browser` runs one step alone, and `npm test browser login` only
 * those of its tests whose files are named so. The files of `phone` are its roads.
 */
const STEPS: Record<string, (files: string[]) => Promise<Run>> = {
  types: async () => {
    const app = await run('tsc')
    return app.ok ? run('tsc -p tsconfig.node.json') : app
  },
  lint: () => run('biome check --error-on-warnings .'),
  unused: async () => {
    // Generated files use names too, though git ignores them.
    const {ok, output} = await run('knip --no-gitignore --cache')
    return {ok, output: `${output}\n${UNUSED_HELP}`}
  },
  unit: files => run(['jest', ...files].join(' ')),
  browser: async files => {
    const build = await buildWebApp()
    return build.ok ? run(['playwright test', ...files].join(' ')) : build
  },
  phone: async roads => {
    const runs = await Promise.all([runRelease('android', roads), runRelease('ios', roads)])
    return {ok: runs.every(({ok}) => ok), output: runs.map(({output}) => output).join('\n')}
  },
  android: () => release('android'),
  ios: () => release('ios'),
}

/** Of a step that has passed, only this is worth reading: "192 passed". */
const TEST_COUNT = /(?<=^Tests: +|^ +)\d+ passed/m

/** Those of one stage run side by side. The unit and the browser tests each use the whole machine by themselves. */
const STAGES = [['types', 'lint', 'unused', 'phone', 'android', 'ios'], ['unit'], ['browser']]

async function runStep(name: string, step: () => Promise<Run>) {
  const started = Date.now()
  const {ok, output} = await step()
  console.log(`${ok ? '✓' : '✗'} ${name}, ${Math.round((Date.now() - started) / 1000)} s`)
  const count = TEST_COUNT.exec(output)
  if (!ok) console.log(output)
  else if (count) console.log(`  ${count[0]}`)
  return ok
}

async function test(asked: string[]) {
  const [names, files] = partition(asked.length ? asked : Object.keys(STEPS), name => name in STEPS)
  const [file] = files
  if (file && !['unit', 'browser', 'phone'].includes(names.join()))
    stop(`There is no step "${file}": choose from ${Object.keys(STEPS).join(', ')}`)

  const results: boolean[] = []
  for (const stage of STAGES) {
    const steps = Object.entries(STEPS).filter(([name]) => stage.includes(name) && names.includes(name))
    results.push(...(await Promise.all(steps.map(([name, step]) => runStep(name, () => step(files))))))
  }
  const passed = results.filter(Boolean).length
  console.log(`${passed} passed, ${names.length - passed} failed`)
  process.exit(passed === names.length ? 0 : 1)
}

void test(process.argv.slice(2))
