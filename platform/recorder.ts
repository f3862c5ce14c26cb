/**
 * For drivers of outside SDKs that can't run here: they write down what the app asked of them, and answer
 * what they were told to answer.
 */
export interface RecordedCall {
  operation: string
  args: unknown[]
}

const MOST_CALLS_KEPT = 1000

const callsByFacility = new Map<string, RecordedCall[]>()
const answers = new Map<string, unknown>()

export function recordCall(facility: string, operation: string, ...args: unknown[]) {
  const calls = callsByFacility.get(facility) ?? []
  calls.push({operation, args})
  if (calls.length > MOST_CALLS_KEPT) calls.shift()
  callsByFacility.set(facility, calls)
}

export function recordedCalls(facility: string): RecordedCall[] {
  return callsByFacility.get(facility) ?? []
}

/** From now on the operation answers with this value; an `Error` makes it fail. */
export function tellAnswer(facility: string, operation: string, answer: unknown) {
  answers.set(`${facility}.${operation}`, answer)
}

/** Writes the call down and gives what the operation was told to answer, or else `usual`. */
export async function answerAsTold<T>(
  facility: string,
  operation: string,
  args: unknown[],
  usual: T,
): Promise<T> {
  recordCall(facility, operation, ...args)
  const key = `${facility}.${operation}`
  if (!answers.has(key)) return usual
  const answer = answers.get(key)
  if (answer instanceof Error) throw answer
  return answer as T
}

/** An event that comes once, and never when it was told to fail. Returns what ends the subscription. */
export function eventAsTold<T>(facility: string, event: string, usual: T, listener: (value: T) => void) {
  let isListening = true
  answerAsTold(facility, event, [], usual).then(
    value => isListening && listener(value),
    () => undefined,
  )
  return () => {
    isListening = false
  }
}
