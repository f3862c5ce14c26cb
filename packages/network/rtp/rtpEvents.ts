/** After the first opening and after every one that follows a loss. Subscriptions must be made again then. */
export const SOCK_OPEN_EVENT = 'SOCK_OPEN'
export const SOCK_CLOSE_EVENT = 'SOCK_CLOSE'
/** After each try to open it that has failed, and when one gets no answer for some seconds. */
export const SOCK_FAILURE_EVENT = 'SOCK_FAILURE'

/** How GraphQL travels on the socket. A message of any other name is an event for the app. */
export const GQL_MESSAGES = {
  /** {query, variables}, answered by {data, errors}. */
  execute: 'GQL_EXEC',
  /** {id, query, variables}, answered by {errors}. The client chooses the id. */
  subscribe: 'GQL_SUBSCRIBE',
  /** {id} */
  unsubscribe: 'GQL_UNSUBSCRIBE',
  /** From the server: {id, data, errors}. */
  event: 'SUBSCRIPTION_DATA',
} as const
