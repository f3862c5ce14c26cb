/*
 * Runs the browser tests with a given tag and turns the counts they note as annotations into
 * results, one for each note.
 */
import type {JSONReport, JSONReportSuite} from '@playwright/test/reporter'
import {run} from '../../scripts/run'
import {stop} from '../../scripts/stop'
import type {Result} from '../measurement'
import {APP, appSite} from './sites'

/**
 * Suites can lie within suites, so this calls itself until it has the specs of every level.
 */
const specsOf = ({specs, suites = []}: JSONReportSuite): JSONReportSuite['specs'] => [
  ...specs,
  ...suites.flatMap(specsOf),
]

/** What the browser tests with this tag count and hold to a limit, by `noteCount`. */
export async function countsOf(tag: string): Promise<Result[]> {
  // Awaited before the tests start, though the site it gives isn't used: they get the folder by
  // WEB_APP_FOLDER.
  await appSite()
  const {ok, output} = await run(
    `playwright test --grep ${tag} --reporter json --output dist/bench/results`,
    {WEB_APP_FOLDER: APP},
  )
  if (!ok) stop('A test that counts has failed; dist/bench/results has what it left.')
  // Skips whatever is printed before the report's first brace.
  const report: JSONReport = JSON.parse(output.slice(output.indexOf('{')))
  return report.suites
    .flatMap(specsOf)
    .flatMap(({tests}) => tests.flatMap(({annotations}) => annotations))
    .filter(({type}) => type === 'count')
    .map(({description = ''}) => JSON.parse(description))
    .map(({what, count}) => ({what, unit: '', app: [count]}))
}
