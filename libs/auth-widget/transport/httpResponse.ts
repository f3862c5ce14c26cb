import isError from 'lodash/isError'
import type {HttpResponse, WidgetLogger} from '../types'
import {GQLQueryErrors, GqlError, type ServerError} from './gqlErrors'

/** A fetcher may resolve with its failure. Only the session's is passed on: any other just says that there is no response. */
export function checkHttpResponseStatus(
  logger: WidgetLogger,
  response: HttpResponse | Error,
): HttpResponse | Error {
  if (isError(response)) {
    if (response.name === 'AuthenticationFetchError') return response
    throw new Error('response')
  }
  // 400 passes too: its body holds the GraphQL errors.
  if (response.status >= 200 && response.status <= 400) return response
  if (response.status === 401) {
    logger.error(
      {event: {action: 'FETCH_GQL', category: 'fetch', reason: 'unauthorized'}},
      'Unauthorized error on fetch gql',
    )
  }
  throw new Error(GQLQueryErrors.HTTP_ERROR_STATUS)
}

export async function parseHttpResponseJSON(response: HttpResponse | Error): Promise<unknown> {
  if (isError(response)) throw response
  const {errors, data} = (await response.json()) as {errors?: ServerError[]; data?: unknown}
  if (errors) throw new GqlError(GQLQueryErrors.GQL_ERROR, errors)
  return data
}
