import {useCallback, useState} from 'react'

type Patch<State> = Partial<State> | null | undefined | false

/** A state whose setter lays the given fields over the old ones. */
export function useMergeState<State extends object>(initial: State) {
  const [state, setState] = useState(initial)
  const merge = useCallback((patch?: Patch<State> | ((current: State) => Patch<State>)) => {
    setState(current => {
      const fields = typeof patch === 'function' ? patch(current) : patch
      return fields ? {...current, ...fields} : current
    })
  }, [])
  return [state, merge] as const
}
