/**
 * What a person sets on the phone outlives the app, so it holds for the next loads of the same tab too. A test
 * can thus set it and load the page again, and the app finds it at its start.
 */
const values = new Map<string, unknown>()

export function keep(name: string, value: unknown) {
  values.set(name, value)
  globalThis.sessionStorage?.setItem(`phone.${name}`, JSON.stringify(value))
}

export function kept<Value>(name: string, usual: Value): Value {
  if (!values.has(name)) {
    const text = globalThis.sessionStorage?.getItem(`phone.${name}`)
    values.set(name, text ? JSON.parse(text) : usual)
  }
  // Only `keep` writes here, so the value has the shape that its driver gave it.
  return values.get(name) as Value
}
