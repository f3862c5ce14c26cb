import {fieldOfError} from '../networkErrors'

export interface GqlErrorItem {
  message: string
  path?: (string | number)[]
  extensions?: Record<string, unknown>
}

/** The gateway answered with errors, perhaps beside a part of the data. */
export class GqlError extends Error {
  override name = 'GqlError'

  constructor(readonly $original: GqlErrorItem[]) {
    super($original.map(({message}) => message).join('; '))
  }
}

/** The gateway answered with a status that means a failure. */
export class GqlHttpError extends Error {
  override name = 'GqlHttpError'

  constructor(readonly status: number) {
    super(`The gateway answered ${status}`)
  }
}

// The login's own transport tells its errors by these messages.

export const isGqlError = (error: unknown) =>
  fieldOfError(error, 'name') === 'GqlError' || fieldOfError(error, 'message') === 'GQL_ERROR'

export const isGqlHttpError = (error: unknown) =>
  fieldOfError(error, 'name') === 'GqlHttpError' || fieldOfError(error, 'message') === 'HTTP_ERROR_STATUS'

export function isAccessDeniedGqlError(error: unknown) {
  const items = fieldOfError(error, '$original')
  return (
    isGqlError(error) &&
    Array.isArray(items) &&
    items.some(item => fieldOfError(item, 'message') === 'Access denied')
  )
}
