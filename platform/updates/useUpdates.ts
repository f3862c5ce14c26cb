/*
 * Lets a component render again whenever the update client announces a change of state.
 */
import {useSyncExternalStore} from 'react'
import {updates} from '.'

function subscribe(listener: () => void) {
  const subscription = updates.onChange(listener)
  return () => subscription.remove()
}

export const useUpdates = () => useSyncExternalStore(subscribe, updates.state)
