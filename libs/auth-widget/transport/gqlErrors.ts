/** The messages of the errors that the transport raises. */
export const GQLQueryErrors = {HTTP_ERROR_STATUS: 'HTTP_ERROR_STATUS', GQL_ERROR: 'GQL_ERROR'} as const

export interface ServerError {
  message?: string
  extensions?: {statusCode?: number}
}

/** The widget's own; the network package has another class of this name. */
export class GqlError extends Error {
  override name = 'GqlError'
  readonly $original: ServerError[]

  constructor(message: string, original: ServerError[]) {
    super(message)
    this.$original = original
  }
}
