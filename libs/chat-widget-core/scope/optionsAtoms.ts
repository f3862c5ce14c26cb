import {atom} from 'jotai'
import {setGlobalTimezone} from '../shared/dates'
import {type CoreOptions, DEFAULT_OPTIONS} from './options'
import {registerScopedAtom} from './scopedAtoms'

const optionsCell = registerScopedAtom(atom(DEFAULT_OPTIONS))
export const $coreOptionsAtom = registerScopedAtom(atom(get => get(optionsCell)))
export const includeSupportFieldsAtom = registerScopedAtom(
  atom(get => get(optionsCell).behaviour.includeSupportFields ?? false),
)

export function coreSideEffects({behaviour}: CoreOptions) {
  if (behaviour.fixedTimezone) setGlobalTimezone(behaviour.fixedTimezone)
}

/** A view of the scope's options for a platform, which keeps its own among them. It takes a host's partial record. */
export const createChatOptionsAtom = <Full extends CoreOptions, Given>(
  merge: (given: Given) => Full,
  onChange?: (options: Full) => void,
) =>
  registerScopedAtom(
    atom(
      get => get(optionsCell) as Full,
      (_get, set, given: Given) => {
        const options = merge(given)
        set(optionsCell, options)
        coreSideEffects(options)
        onChange?.(options)
      },
    ),
  )
