/*
 * Draws the server's actions for a chat as buttons and runs the pressed one through runChatAction.
 * The list comes from one query, and each button receives a way to refetch it, since an action may
 * change what is offered next. ActionButton supplies what the thunk needs from the screen: a
 * confirm dialog, access to the composer and that reload. While the keyboard is up, a badge that
 * dismisses it takes the place of the row.
 */
import {MyOrdersAnalytics} from '@vandro/analytics/features/MyOrdersAnalytics'
import {useWriteOnce} from '@vandro/hooks'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useEffect, useMemo} from 'react'
import {Pressable, View} from 'react-native'
import {MESSENGER_REL_TYPE_INTERCOM, MESSENGER_REL_TYPE_ORDER} from '~/entities/messenger'
import {useChatActions, useChatControlQueue, useChatHandlers} from '~/libs/chat-widget'
import type {MsngrChatAction} from '~/libs/chat-widget-core'
import {keyboard} from '~/platform/keyboard'
import {Badge, Button, createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {type ChatAddress, runChatAction} from './runChatAction'

/** The actions that the server offers under a chat. They fold away while the specialist types. */
export function ChatActions({
  chatId,
  relType,
  relValue,
  keyboardVisible,
}: ChatAddress & {keyboardVisible: boolean}) {
  const dispatch = useAppDispatch()
  const styles = useStyleSheet(styleSheet)
  // Stays one object while the address is the same, so the query and the buttons do not get a new
  // reference on each render.
  const chat = useMemo(() => ({chatId, relType, relValue}), [chatId, relType, relValue])
  const [{data: actions, refetch}] = useChatActions(chat)
  // For its report: a chat that is open without a session dispatches `needAuth`.
  useEffect(() => void hasSession(dispatch), [dispatch])

  if (!actions?.length) return null
  return (
    <>
      {keyboardVisible && (
        <Pressable style={styles.folded} onPress={() => keyboard.dismiss()}>
          <Badge style={styles.badge}>
            {relType === MESSENGER_REL_TYPE_INTERCOM ? 'Показать действия' : 'Показать действия по заказу'}
          </Badge>
        </Pressable>
      )}
      {/* The buttons stay mounted, since each knows whether its action is still running. */}
      <View style={[styles.row, keyboardVisible && styles.hidden]}>
        {actions.map(action => (
          <ActionButton
            key={action._id}
            action={action}
            chat={chat}
            reloadActions={async () => (await refetch()).data}
          />
        ))}
      </View>
    </>
  )
}

interface ActionButtonProps {
  action: MsngrChatAction
  chat: ChatAddress
  /**
   * Undefined means that no list is known, which runChatAction does not take as proof that an
   * action was done.
   */
  reloadActions(): Promise<MsngrChatAction[] | undefined>
}

function ActionButton({action, chat, reloadActions}: ActionButtonProps) {
  const dispatch = useAppDispatch()
  const {callConfirmDialog} = useChatHandlers()
  const queueForComposer = useChatControlQueue(chat.chatId)

  // Adds to what is already typed instead of replacing it: "Да" and "завтра" give "Да завтра". In
  // an empty field trim removes the leading space.
  const addToComposer = (text: string) =>
    queueForComposer(controls => {
      controls.setText(typed => `${typed} ${text}`.trim())
      controls.focusInput()
    })

  const [run, isRunning] = useWriteOnce(async () => {
    // Reported before the action runs, so a press counts even when the question is answered with
    // no or the request fails. Outside an order chat order_id is empty.
    MyOrdersAnalytics.OrderChatActionClick({
      order_id: chat.relType === MESSENGER_REL_TYPE_ORDER ? chat.relValue : '',
      chat_action_type: action._id,
    })
    const confirm = async (message: string) => callConfirmDialog({message})
    // Awaited so that the button shows loading until the thunk ends, the time spent on its
    // question included.
    await dispatch(runChatAction(action, chat, {addToComposer, confirm, reloadActions}))
  })

  return (
    <Button
      testID={action._id || undefined}
      variant="primaryDark"
      size="s"
      loading={isRunning}
      onPress={() => run()}
    >
      {action.nameShort || action.name}
    </Button>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {
    width: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 8,
    paddingHorizontal: spaces[3],
    paddingVertical: spaces[2],
  },
  hidden: {display: 'none'},
  folded: {width: '100%', paddingHorizontal: spaces[3], paddingVertical: spaces[2]},
  badge: {alignSelf: 'stretch', alignItems: 'center'},
}))
