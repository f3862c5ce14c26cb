/*
 * Checks that the app's events can be read and keeps none of them here. Unreadable events are
 * refused with 400, by a thrown Refusal in the mobile operation and by a plain status on the
 * route.
 */
import type {CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'
import {Refusal} from '../../refusal'
import {isBatch, isEventList} from './events'

/** Events are taken and read in the journal. */
export const domain: CreateDomain = () => ({
  mobile: {
    logAnalytics: openToAll(({events}: {events: unknown}) => {
      // An empty array passes, since a check of every element holds when there are none.
      if (!isEventList(events)) throw new Refusal({id: 400, title: 'The events are not readable'})
    }),
  },
  mutation: {
    updateConversionData: openToAll(() => ({updated: true})),
  },
  routes: [
    {
      method: 'POST',
      path: '/warp/v2/analytics_v2',
      answer: ({body}) => (isBatch(body) ? {body: {}} : {status: 400, body: 'The batch is not readable'}),
    },
  ],
})
