/*
 * Shows one of an order's two chats, with the client or with support, through a common screen that
 * differs only by chat type. The common screen takes the order id from the route and the messenger
 * from the store, finds the chat id and passes them to `OrderChat`, which is mounted anew for each
 * order. `OrderChat` starts the loading and reports the opening, then shows a spinner, the
 * no-chats view or the chat itself.
 */
import {useMount, usePersistCallback} from '@vandro/hooks'
import {
  CONTAINER_TYPE_MSNGR_ADMIN_PREP,
  CONTAINER_TYPE_MSNGR_PREP_CLIENT,
} from '@vandro/ke-common/constants/appConstants'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {setKeForm} from '@vandro/ke-common/store/shutters'
import {useRkeRoute} from '@vandro/rke-navigation'
import {useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  getChatIdForChatType,
  getOrderMessengersMap,
  isChatTypeClientChat,
  MESSENGER_REL_TYPE_ORDER,
  type Messenger,
} from '~/entities/messenger'
import {showToast, Typography} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {BidCounterModal} from './bidCounter/BidCounterModal'
import {NavigationOptionsSetter} from './chat/header/NavigationOptionsSetter'
import {NoChats} from './chat/NoChats'
import {OfferWindows} from './chat/OfferWindows'
import {OrderSupportButton} from './chat/OrderSupportButton'
import {reportChatOpen} from './chat/reportChatOpen'
import {useCurrentChat} from './chat/useCurrentChat'
import {Chat} from './chat/view/Chat'

/** An order's chat with the client. */
export function ChatScreen() {
  return <OrderChatScreen chatType={CONTAINER_TYPE_MSNGR_PREP_CLIENT} />
}

/** An order's chat with support. */
export function OrderSupportChatScreen() {
  return <OrderChatScreen chatType={CONTAINER_TYPE_MSNGR_ADMIN_PREP} />
}

function OrderChatScreen({chatType}: {chatType: string}) {
  // One string form serves as the key of the messengers map, as the React key and as a prop,
  // whatever type the route holds.
  const orderId = String(useRkeRoute<'chat'>().params.orderId)
  const messenger = useAppSelector(state => getOrderMessengersMap(state)[orderId])
  const chatId = getChatIdForChatType(chatType, messenger)

  // Once it is set, the header follows the route, also while another order's chat is still being loaded.
  const [hasHeader, setHasHeader] = useState(false)
  // Setting state during render makes React render this component again at once, before its
  // children. The `!hasHeader` check keeps that from looping, and nothing sets the flag back.
  if (chatId && !hasHeader) setHasHeader(true)

  return (
    <>
      {hasHeader && <NavigationOptionsSetter isSafeDeal={Boolean(messenger?.order?.is_safe_deal)} />}
      {/* A push may open another order on this very screen, and nothing of the former one may stay. */}
      <OrderChat key={orderId} orderId={orderId} chatType={chatType} chatId={chatId} messenger={messenger} />
    </>
  )
}

interface Props {
  orderId: string
  chatType: string
  chatId: string | null
  messenger?: Messenger
}

function OrderChat({orderId, chatType, chatId, messenger}: Props) {
  const dispatch = useAppDispatch()
  const {params} = useRkeRoute<'chat'>()
  const [hasNoChats, setHasNoChats] = useState(false)
  // An absent `showLoadingIndicator` counts as true. The callback is the way for this hook to end
  // the spinner below when there is no chat to show.
  useCurrentChat(orderId, chatId, params.showLoadingIndicator ?? true, () => setHasNoChats(true))

  // Runs once per mount, and a new order means a new mount, so each order opened here gets its own
  // report.
  useMount(() => {
    dispatch(reportChatOpen(orderId, params.fromPage))
    // Only an opening that follows a sent bid goes further, to the toast and then the form for its
    // terms.
    if (!params.isOrderOffer) return
    showToast(<BidSentToast />, {design: 'success'})
    dispatch(setKeForm({type: 'SUGGEST_ORDER_OFFER', refId: orderId, fromPage: 'bidOrderScreen'}))
  })

  // A ref is enough because nothing drawn depends on it. It starts from false again for another
  // order, thanks to the remount.
  const hasCalled = useRef(false)
  const onPhoneCallAttempt = usePersistCallback(() => {
    if (!hasCalled.current && messenger?.order?.orderOfferFlow?.isEnabled) {
      dispatch(setKeForm({type: 'SUGGEST_ORDER_OFFER_AFTER_CALL', refId: orderId, fromPage: 'chat'}))
    }
    // Set on the first attempt even if no form was opened, so at most one attempt per mount can
    // open it.
    hasCalled.current = true
  })

  if (!messenger || !chatId) {
    // A messenger that is loaded and idle but gives no chat id has no chat of this type. For
    // instance, `isInited` true and `isLoading` false with a null `chatId` lead to the no-chats
    // view. With no messenger at all, only `hasNoChats` can end the spinner.
    const hasOnlyOtherChats = messenger?.isInited && !messenger.isLoading
    return hasNoChats || hasOnlyOtherChats ? <NoChats orderId={orderId} /> : <CustomActivityIndicator />
  }

  // The chat type decides two things below: whether the chat gets the order id and whether the
  // button to support is shown.
  const isWithClient = isChatTypeClientChat(chatType)
  return (
    <>
      {params.needOpenModalInChat && !params.isOrderOffer && <BidCounterModal />}
      <OfferWindows orderId={orderId} />
      <ScreenRoot>
        <Chat
          relType={MESSENGER_REL_TYPE_ORDER}
          relValue={orderId}
          currentChatId={chatId}
          // In the chat with support the bid form would send a question to the client.
          orderId={isWithClient ? orderId : undefined}
          messenger={messenger}
          onPhoneCallAttempt={onPhoneCallAttempt}
        />
        {isWithClient && <OrderSupportButton orderId={params.orderId} messenger={messenger} />}
      </ScreenRoot>
    </>
  )
}

function BidSentToast() {
  return (
    <View style={styles.toast}>
      <Typography font="HeadingS" color="g100">
        Отклик отправлен
      </Typography>
      <Typography font="BodyL" color="g100">
        Теперь заполните условия работы
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({toast: {gap: 4}})
