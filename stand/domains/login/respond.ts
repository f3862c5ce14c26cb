/*
 * Works out where a request of a running login leads, by the method and the current step. It edits
 * the list of steps only so far that the caller, which appends the step it shows, leaves the
 * history right.
 */
import type {QueryAuthStrategyUseArgs} from '@vandro/network/schema.generated'
import type {Anyone} from '../../contract'
import {begin} from './begin'
import type {Login, Outcome} from './login'
import {STEPS} from './steps'

type Request = Pick<QueryAuthStrategyUseArgs, 'method' | 'payload'>

/** Where a request of a running login leads, or nothing: the login stays as it is. */
export function respond(
  login: Login,
  {method, payload}: Request,
  headers: Anyone['headers'],
): Outcome | null {
  if (method === 'restartStrategy') {
    login.steps = []
    return begin(login, headers)
  }
  const current = login.steps.at(-1)
  // A login refused at its start has no steps, so only a restart can move it.
  if (!current) return null
  const {submit, decided} = STEPS[current]

  switch (method) {
    case 'submitStep':
      // A step without `submit` ignores the request; an absent payload is treated as an empty
      // answer.
      return submit?.(payload ?? {}, login) ?? null
    case 'waitForStepSubmit':
      return (login.decision && decided?.[login.decision]) ?? null
    case 'restartStep':
      // The caller appends the same step again, so it must not stay in the list twice.
      login.steps.pop()
      return {kind: 'step', step: current}
    case 'goBack': {
      const previous = login.steps.at(-2)
      if (!previous) return null
      // Removes the previous step along with the current one: mobileId, pin becomes empty, and
      // showing mobileId puts it back.
      login.steps.splice(-2)
      return {kind: 'step', step: previous}
    }
  }
}
