/*
 * Reads the rel value of the support messenger from the store, or asks the server for it by device
 * id and records it. Both the chat load and the subscriptions start from this value.
 */
import type {Attempt} from '@vandro/ke-common/account/accountState'
import {getDeviceId} from '@vandro/ke-common/device/getDeviceId'
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {GqlError} from '@vandro/network/gql/gqlErrors'
import {rtp} from '@vandro/network/rtp/rtp'
import {getSupportMessengersMap, gotNewRelValue, MESSENGER_REL_TYPE_INTERCOM} from '~/entities/messenger'
import {createIntercomContainerDocument as GQL_INIT_INTERCOM} from './supportChat.generated'

/** The store holds one messenger of support at most. */
export const getSupportChatRelValue = (state: RootState): string | undefined =>
  Object.keys(getSupportMessengersMap(state))[0]

/** Asks the server for the messenger of support, and records it. */
export const initSupportChat =
  (attempt: Attempt): AppThunk<Promise<string>> =>
  async dispatch => {
    const uid = await getDeviceId()
    const {data, errors} = await rtp.gql(GQL_INIT_INTERCOM, {uid})
    const relValue = data?.createIntercomContainer?.chat?.messengerExtId
    // Errors that come along with a value are passed over. Without a value this throws, so callers
    // never get an undefined one.
    if (!relValue) throw errors?.length ? new GqlError(errors) : new Error(`Empty relValue uid: ${uid}`)
    // An outdated attempt leaves the store alone but still gets the value, so callers check again
    // before they use it.
    if (attempt.isCurrent()) dispatch(gotNewRelValue(MESSENGER_REL_TYPE_INTERCOM, relValue))
    return relValue
  }
