/*
 * Puts Jest spies over the update client, all reading one shared state. The returned function
 * merges changes into that state and then calls the subscribed listeners inside act; its promise
 * has to be awaited.
 */
import {act} from '@testing-library/react'
import {updates} from '~/platform/updates'
import type {Launch, UpdatesState} from '~/platform/updates/contract'

/** For tests: the over-the-air client in a given state. Returns what changes that state. */
export function fakeClient(first: Partial<UpdatesState> = {}, launch: Partial<Launch> = {}) {
  let state: UpdatesState = {isChecking: false, isDownloading: false, isPending: false, ...first}
  const listeners = new Set<() => void>()
  // Read before the spy is set, so that fields not overridden keep their values.
  const launched = {...updates.launch(), ...launch}
  jest.spyOn(updates, 'launch').mockReturnValue(launched)
  jest.spyOn(updates, 'state').mockImplementation(() => state)
  jest.spyOn(updates, 'onChange').mockImplementation(listener => {
    listeners.add(listener)
    return {remove: () => listeners.delete(listener)}
  })

  return (changes: Partial<UpdatesState>) =>
    act(async () => {
      // A new object, so that a reader comparing by identity notices the change.
      state = {...state, ...changes}
      for (const listener of listeners) listener()
    })
}
