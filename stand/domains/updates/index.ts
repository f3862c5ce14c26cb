/*
 * Tells callers with or without a session that no update exists, and acknowledges posted telemetry
 * with an empty object.
 */
import type {CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'

export const domain: CreateDomain = () => ({
  mobile: {
    checkUpdates: openToAll(() => ({status: 'none', message: ''})),
  },
  routes: [{method: 'POST', path: '/codepush/telemetry', answer: () => ({})}],
})
