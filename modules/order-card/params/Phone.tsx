import {DefaultAnalytics} from '@vandro/analytics/usage/DefaultAnalytics'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isPhoneNumber, noop, obscurePhoneWithoutFormatting} from '@vandro/utils'
import {callPhoneNumber} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {sendObmenKont} from '~/entities/messenger'
import type {OrderParam} from '~/entities/order'
import {Icon16Phone} from '~/shared/ui/uikit/icons'
import {useUnreadMessageCountQuery} from '../actions/unreadMessageCount.generated'
import {BaseBlock, BaseParamView, ParamLink} from '../card/BaseBlock'

/** The server's label is a word with a number or a colon, "Телефон 2:". The card shows the word alone. */
const lettersOf = (text: string) =>
  [...text].filter(sign => sign.toLowerCase() !== sign.toUpperCase()).join('')

/** The client's phone. Its end is hidden, so that every call goes through the app and is counted. */
export function Phone({orderId, param}: {orderId: string; param?: OrderParam}) {
  const dispatch = useAppDispatch()
  if (!param) return null
  const {label, txt = ''} = param

  function call() {
    DefaultAnalytics.showNumber(orderId)
    void dispatch(trackPhoneNumberClick(orderId))
    // A number that can't be dialled has had its alert. An iPhone also fails when its own question is cancelled.
    callPhoneNumber(txt).catch(noop)
  }

  return (
    <BaseBlock>
      <BaseParamView title={lettersOf(label)} leading={<Icon16Phone />}>
        {isPhoneNumber(txt) ? (
          <ParamLink onPress={call}>{obscurePhoneWithoutFormatting(txt)}</ParamLink>
        ) : (
          txt
        )}
      </BaseParamView>
    </BaseBlock>
  )
}

/** Tells the order's chat, if there is one, that the contacts have been exchanged. */
export const trackPhoneNumberClick =
  (orderId: string): AppThunk<Promise<void>> =>
  async () => {
    const prepId = getDefaultStore().get(profileIdAtom)
    const chat = {relType: 'ORDER', relValue: orderId} as const
    try {
      // The chat button's query, since the store's messengers hold only the chats of the last pages.
      const {messengerChats} = await queryCache.ensureQueryData({
        queryKey: useUnreadMessageCountQuery.getKey(chat),
        queryFn: useUnreadMessageCountQuery.fetcher(chat),
      })
      if (!messengerChats?.length) return
      await sendObmenKont(orderId, prepId)
    } catch (error) {
      chooseErrorLogLevel({error, prepId, orderId}, 'Failed to send show number')
    }
  }
