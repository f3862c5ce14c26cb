/*
 * Shows the support chat from what the store holds, while thunks dispatched on mount load it and
 * keep it subscribed. Until the profile id, the rel value and the chat id are all there, the
 * screen is a spinner. Then the inner component renders the chat with the order sheet and asks for
 * a support ticket. The header is set apart from this, so its title is there during the load.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'
import {useMount, usePersistCallback} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {
  BaseNavigationBarFactory,
  BaseNavigationBarStyles,
  useGoBackIfCurrent,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useEffect, useLayoutEffect, useMemo} from 'react'
import {StyleSheet, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {getSupportMessengersMap, MESSENGER_REL_TYPE_INTERCOM, type Messenger} from '~/entities/messenger'
import {useCreateSupportTicketIfPossible, useNotifyIsTypingQuery} from '~/libs/chat-widget'
import {Chat, TypingIndicator} from '~/modules/messenger'
import {Typography} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {SearchOrderSheet} from '../orderPicker/SearchOrderSheet'
import {loadIntercom} from './loadIntercom'
import {subscribeToSupportChat} from './subscribeToSupportChat'
import {getSupportChatRelValue} from './supportContainer'

const SupportAnalytics = eventTable({SupportChatOpen: event<{from_page?: string; order_id?: string}>()})

export function SupportChatScreen() {
  const dispatch = useAppDispatch()
  const {fromPage, orderId, presetMessageText, onGoBack} = useRkeRoute<'supportChat'>().params ?? {}
  const prepId = useAtomValue(profileIdAtom)
  const relValue = useAppSelector(getSupportChatRelValue)
  // Undefined until the server's answer has been recorded, which is one reason for the spinner
  // below.
  const messenger = useAppSelector(state => (relValue ? getSupportMessengersMap(state)[relValue] : undefined))
  const chatId = messenger?.chatsList[0]

  const leave = useGoBackIfCurrent()
  const onUnmount = usePersistCallback(() => onGoBack?.())
  // Leaving the screen is what happens when the user declines to retry a failed load.
  const load = usePersistCallback(() => void dispatch(loadIntercom(leave)))
  useMount(() => {
    load()
    dispatch(subscribeToSupportChat())
    SupportAnalytics.SupportChatOpen({from_page: fromPage, order_id: orderId})
    // Handed back as the clean-up of the mount, so onGoBack is called however the screen is left.
    return onUnmount
  })

  // A failure is told only on this screen, so the load begins anew on a return from another.
  const navigation = useRkeNavigation()
  const hasChat = Boolean(chatId)
  // Once a chat id arrives, the effect's clean-up removes the listener and later returns load
  // nothing. A focus that comes while the first load is still running starts no second one, as
  // loadIntercom returns early then.
  useEffect(() => (hasChat ? undefined : navigation.addListener('focus', load)), [navigation, hasChat, load])

  useLayoutEffect(() => {
    const title = <ChatHeader chatId={chatId} />
    navigation.setOptions({
      header: BaseNavigationBarFactory({
        title,
        titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
      }),
    })
  }, [navigation, chatId])

  // Loading hides the chat only before the messenger is inited. A load that runs on an inited one
  // leaves the chat on screen.
  const isLoading = messenger?.isLoading && !messenger.isInited
  if (isLoading || !prepId || !relValue || !chatId) return <CustomActivityIndicator />
  return (
    <SupportChat
      prepId={prepId}
      relValue={relValue}
      chatId={chatId}
      messenger={messenger}
      presetMessageText={presetMessageText}
    />
  )
}

interface Props {
  prepId: string
  relValue: string
  chatId: string
  messenger?: Messenger
  presetMessageText?: string
}

function SupportChat({prepId, chatId, ...props}: Props) {
  const {relValue} = props
  // Memoised so that the mutation hook and the sheet get the same object until one of the two ids
  // changes.
  const chatProps = useMemo(
    () => ({relType: MESSENGER_REL_TYPE_INTERCOM, relValue, chatId}) as const,
    [relValue, chatId],
  )

  const {mutate: createTicket} = useCreateSupportTicketIfPossible(chatProps)
  // This component mounts only when the ids are known, so the ticket is asked for then, and again
  // if the rel value changes.
  useEffect(() => createTicket({messengerId: relValue}), [createTicket, relValue])

  return (
    <>
      <Chat {...props} relType={MESSENGER_REL_TYPE_INTERCOM} currentChatId={chatId} />
      <SearchOrderSheet chatProps={chatProps} prepId={prepId} />
    </>
  )
}

/**
 * Rendered before the chat is known as well. The typing hook has to run on every render, hence the
 * default for a missing id.
 */
function ChatHeader({chatId = ''}: {chatId?: string}) {
  const typing = useNotifyIsTypingQuery(chatId)
  return (
    <View style={styles.header}>
      <Typography font="BodyLSemiBold" color="g500" numberOfLines={1}>
        Поддержка Зелко
      </Typography>
      {typing.length ? (
        <TypingIndicator />
      ) : (
        <Typography font="BodyS" color="g400">
          Готовы помочь 24/7
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({header: {flex: 1, justifyContent: 'center'}})
