/*
 * Waits for a build and stops with its output if it failed.
 */
import type {Run} from './run'
import {stop} from './stop'

export async function builtOrStop(what: string, build: Promise<Run>) {
  const {ok, output} = await build
  if (!ok) stop(`The ${what} can't be built:\n${output}`)
}
