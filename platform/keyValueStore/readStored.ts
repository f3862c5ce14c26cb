import {keyValueStore} from '.'

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : value === null ? 'nothing' : typeof value)

/**
 * What was stored, if it is of the same kind as the usual value; else that. Its readers would fail on anything else at
 * every start of the app, and nobody could mend it. A record from an older version may lack some of the usual fields.
 */
export function likeUsual<Value>(stored: unknown, usual: Value): Value {
  if (kindOf(stored) !== kindOf(usual)) return usual
  return (kindOf(usual) === 'object' ? {...usual, ...(stored as Value)} : stored) as Value
}

/** Nothing for a text that is no JSON. */
export function parseStored(text: string | null | undefined): unknown {
  try {
    return text ? JSON.parse(text) : undefined
  } catch {
    return undefined
  }
}

/** Rejects only when the store fails: for a value that can't be used it gives the usual one. */
export const readStored = async <Value>(key: string, usual: Value) =>
  likeUsual(parseStored(await keyValueStore.getItem(key)), usual)
