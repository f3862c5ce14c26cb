/*
 * Runs a build command and, if it fails, stops with everything it printed.
 */
import {run} from '../../scripts/run'
import {stop} from '../../scripts/stop'

export async function buildOrStop(what: string, command: string, env?: Record<string, string>) {
  const {ok, output} = await run(command, env)
  if (!ok) stop(`The ${what} can't be built:\n${output}`)
}
