/*
 * Sets up two GraphQL clients that share one endpoint lookup: one sends with the session, the
 * other without it.
 */
import {httpFetch} from '~/platform/http'
import {getApiConfig} from '../config/apiConfig'
import {commonAuthHeaders, getCommonRequestHeaders} from '../headers/commonHeaders'
import {fetchWithAuthentication} from '../session/fetchWithAuthentication'
import {GraphQLClient} from './GraphQLClient'

const endpoint = async () => (await getApiConfig()).gqlApi

export const gqlClient = GraphQLClient({
  endpoint,
  fetcher: fetchWithAuthentication,
  withSession: true,
  headers: getCommonRequestHeaders,
})

export const gqlClientAnonymous = GraphQLClient({
  endpoint,
  fetcher: httpFetch,
  // The common headers are spread last, so they win over a fixed one of the same name.
  headers: () => ({
    ...commonAuthHeaders,
    'x-new-auth-compatible': '1',
    'x-gate-force-anon': '1',
    ...getCommonRequestHeaders(),
  }),
})
