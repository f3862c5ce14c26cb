/*
 * Confirms calls about devices and tags without keeping anything of them: the two mutations need a
 * right signature instead of a session, and the event route checks its package itself.
 */
import type {CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'
import {acceptEvents} from './acceptEvents'
import {ifSigned} from './signature'

const done = () => ({result: true, msg: 'OK'})
const accepted = () => ({})

export const domain: CreateDomain = () => ({
  mutation: {
    mkeDeviceUpdate: openToAll(ifSigned(done)),
    mkeAddTag: openToAll(ifSigned(done)),
  },
  mobile: {
    PpnsDeviceLogin: accepted,
    PpnsDeviceLogout: accepted,
    silentPushUpdate: accepted,
  },
  routes: [{method: 'POST', path: '/api/pushsender/event/package/', answer: acceptEvents}],
})
