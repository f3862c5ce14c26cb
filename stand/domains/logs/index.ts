/*
 * Answers the city query with fixed data, wrapped in openToAll, and hands posted log batches to
 * acceptLogs.
 */
import type {CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'
import {acceptLogs} from './acceptLogs'

export const domain: CreateDomain = () => ({
  query: {
    // Each log record names the city.
    geoIpInfo: openToAll(() => ({gity: {_id: 'msk', uId: 'rus'}})),
  },
  routes: [{method: 'POST', path: '/clientLogger/', answer: acceptLogs}],
})
