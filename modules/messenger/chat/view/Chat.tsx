import {IS_ANDROID} from '@vandro/utils-rn'
import {useCallback} from 'react'
import type {Messenger, RelType} from '~/entities/messenger'
import {useTheme, useWindowInsets} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {ChatActions} from '../actions/ChatActions'
import {ChosenTmlForm} from '../chosenTml/ChosenTmlForm'
import {useChatChosenTmlBidForm} from '../chosenTml/useChatChosenTmlBidForm'
import {ChatWidget} from './ChatWidget'

interface Props {
  relType: RelType
  relValue: string
  currentChatId: string | number
  messenger?: Messenger
  /** Given for the chat with the client, from which a chosen specialist may bid on the order. */
  orderId?: string
  presetMessageText?: string
  onPhoneCallAttempt?(): void
}

/** The one chat view of the app, for the chats of an order and for the support chat. */
export function Chat({currentChatId, messenger, orderId, ...rest}: Props) {
  const {relType, relValue} = rest
  const chatId = String(currentChatId)
  const {spaces} = useTheme()
  const {top, bottom} = useWindowInsets()
  const hasBid = Boolean(messenger?.order?.lastRZayavkaDate)
  const actions = messenger?.chatsMap[chatId]?.msngrEnrich?.actions
  // Without a bid the client may be waiting for one, unless the chat offers nothing any more.
  const mayBeChosen = !hasBid && actions?.length !== 0
  const {tmlForm, isLoading, refetch} = useChatChosenTmlBidForm(orderId, mayBeChosen)

  const bottomSlot = useCallback(
    ({keyboardVisible}: {keyboardVisible: boolean}) => {
      const chat = {chatId, relType, relValue}
      if (!orderId || !tmlForm) return <ChatActions {...chat} keyboardVisible={keyboardVisible} />
      return (
        <ChosenTmlForm
          orderId={orderId}
          chatId={chatId}
          price={tmlForm.price}
          onBidError={() => void refetch()}
          chatActions={<ChatActions {...chat} keyboardVisible={false} />}
        />
      )
    },
    [chatId, relType, relValue, orderId, tmlForm, refetch],
  )

  return (
    <BottomFrame style={{flex: 1, paddingBottom: IS_ANDROID ? spaces[2] : 0}}>
      <ChatWidget
        {...rest}
        chatId={chatId}
        hasBid={hasBid}
        bottomSlot={bottomSlot}
        // A chat that waits for a bid is no closed one.
        hideReadOnlyMessage={isLoading || Boolean(tmlForm)}
        safeInsetTop={top}
        safeInsetBottom={bottom}
        keyboardVerticalOffset={IS_ANDROID ? 0 : spaces[2]}
      />
    </BottomFrame>
  )
}
