import type {JSONReport, JSONReportSuite} from '@playwright/test/reporter'
import {run} from '../../scripts/run'
import {stop} from '../../scripts/stop'
import type {Measure} from '../measurement'
import {APP, appSite} from '../tools/sites'

const specsOf = ({specs, suites = []}: JSONReportSuite): JSONReportSuite['specs'] => [
  ...specs,
  ...suites.flatMap(specsOf),
]

/** What the features' own browser tests count and hold to a limit: those tagged "@counts", by `noteCount`. */
export const measure: Measure = async () => {
  await appSite()
  const {ok, output} = await run(
    'playwright test --grep @counts --reporter json --output dist/bench/results',
    {WEB_APP_FOLDER: APP},
  )
  if (!ok) stop('A test that counts has failed; dist/bench/results has what it left.')
  const report: JSONReport = JSON.parse(output.slice(output.indexOf('{')))
  return report.suites
    .flatMap(specsOf)
    .flatMap(({tests}) => tests.flatMap(({annotations}) => annotations))
    .filter(({type}) => type === 'count')
    .map(({description = ''}) => JSON.parse(description))
    .map(({what, count}) => ({what, unit: '', app: [count]}))
}
