import {useState} from 'react'

/**
 * A key that changes whenever the value does. A route that is already in the stack is shown again with the new
 * parameters, so a screen that takes its state from them needs one to start afresh.
 */
export function useRestartKey(value: unknown) {
  const [seen, setSeen] = useState({value, key: 0})
  if (seen.value !== value) setSeen({value, key: seen.key + 1})
  return seen.key
}
