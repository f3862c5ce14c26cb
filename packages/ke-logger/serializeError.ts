export interface SerializedError {
  type: string
  stack_trace: string | undefined
  message: string
}

/** The fields of whatever was thrown or passed; none for null, texts and numbers. */
export const fieldsOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {}

export const getSerializedError = (error: Error): SerializedError => ({
  type: error.name,
  stack_trace: error.stack,
  message: error.message,
})

/** Finds the error in the value itself, or under its `error` or `err`. */
export function serializeError(value: unknown): SerializedError | null {
  const {error, err} = fieldsOf(value)
  const found = [value, error, err].find(candidate => candidate instanceof Error)
  return found ? getSerializedError(found) : null
}

/** What a record's `error` is stored as: plain JSON would lose an error's message and stack. */
export function errorSerializer(value: unknown): unknown {
  const names = Object.getOwnPropertyNames(value)
  const fields = fieldsOf(value)
  if (!('name' in fields)) return JSON.parse(JSON.stringify(value, names))
  return JSON.stringify(Object.fromEntries([...names, 'name'].map(name => [name, fields[name]])))
}

/** The message of whatever was thrown, or else its text. */
export const errorMessageOf = (error: unknown) => String(fieldsOf(error).message || error)
