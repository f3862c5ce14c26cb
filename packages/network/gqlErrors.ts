export interface GqlErrorItem {
  message: string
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

export const isAccessDeniedGqlError = (error: unknown) =>
  error instanceof GqlError && error.$original.some(({message}) => message === 'Access denied')
