import isError from 'lodash/isError'
import {GQLQueryErrors} from '../transport/gqlErrors'
import {FrontError, type messages} from './FrontError'

export function getFrontErrorFromException(failure: unknown): FrontError {
  if (failure instanceof FrontError) return failure
  if (!isError(failure)) return new FrontError({code: 'FRONT_CATCHED'})
  return new FrontError({
    code: codeOf(failure),
    originalMessage: failure.message,
    originalError: failure.name,
  })
}

function codeOf({name, message}: Error): keyof typeof messages {
  if (message === GQLQueryErrors.GQL_ERROR) return 'FRONT_GQL_ERROR'
  if (message === GQLQueryErrors.HTTP_ERROR_STATUS) return 'FRONT_NETWORK_HTTP_ERROR_STATUS'
  if (name === 'TypeError' && message === 'Failed to fetch') return 'FRONT_NETWORK_ERROR'
  // A phone's "Network request failed" belongs here: the app's screens check the connection when they see this code.
  return 'FRONT_CATCHED'
}
