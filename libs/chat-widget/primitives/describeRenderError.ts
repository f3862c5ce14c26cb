const STACK_LENGTH = 100

/** The `error` of an event that tells of a failure to draw. */
export function describeRenderError(failure: unknown) {
  const {name, message, stack} = failure instanceof Error ? failure : new Error(String(failure))
  return {type: name, message, stack_trace: stack?.slice(0, STACK_LENGTH) ?? ''}
}
