import type {Attempt} from '@vandro/ke-common/account/accountState'
import {getDeviceId} from '@vandro/ke-common/device/getDeviceId'
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {GqlError} from '@vandro/network/gql/gqlErrors'
import {NETWORK_REQUEST_ERROR_TEXT} from '@vandro/network/networkErrors'
import {rtp} from '@vandro/network/rtp/rtp'
import {SOCK_OPEN_EVENT} from '@vandro/network/rtp/rtpEvents'
import {getSupportMessengersMap, gotNewRelValue, MESSENGER_REL_TYPE_INTERCOM} from '~/entities/messenger'
import {createIntercomContainerDocument as GQL_INIT_INTERCOM} from './supportChat.generated'

/** The store holds one messenger of support at most. */
export const getSupportChatRelValue = (state: RootState): string | undefined =>
  Object.keys(getSupportMessengersMap(state))[0]

/** The sum of the pauses after which `loadPatiently` repeats a lost request. */
const SOCKET_WAIT_MS = 7000

/** The socket tries to open by itself. Fails as a request without a network does. */
export const whenSocketIsOpen = () =>
  new Promise<void>((resolve, reject) => {
    if (rtp.isOpened()) return resolve()
    function stopWaiting() {
      clearTimeout(timer)
      rtp.off(SOCK_OPEN_EVENT, onOpen)
    }
    function onOpen() {
      stopWaiting()
      resolve()
    }
    const timer = setTimeout(() => {
      stopWaiting()
      reject(new Error(NETWORK_REQUEST_ERROR_TEXT))
    }, SOCKET_WAIT_MS)
    rtp.on(SOCK_OPEN_EVENT, onOpen)
  })

/** Asks the server for the messenger of support, and records it. */
export const initSupportChat =
  (attempt: Attempt): AppThunk<Promise<string>> =>
  async dispatch => {
    const uid = await getDeviceId()
    const {data, errors} = await rtp.gql(GQL_INIT_INTERCOM, {uid})
    const relValue = data?.createIntercomContainer?.chat?.messengerExtId
    if (!relValue) throw errors?.length ? new GqlError(errors) : new Error(`Empty relValue uid: ${uid}`)
    if (attempt.isCurrent()) dispatch(gotNewRelValue(MESSENGER_REL_TYPE_INTERCOM, relValue))
    return relValue
  }
