/*
 * Shows a message's actions as a column of buttons and runs the pressed one through
 * onMessageAction. While it runs, its button shows the loading state and the others are disabled.
 */
import {useWriteOnce} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {memo, useState} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type MessageAction, useChatContext} from '~/libs/chat-widget-core'
import {Button, type ButtonVariant} from '~/shared/ui/uikit'

interface Props {
  messageId: string
  buttons: MessageAction[]
  style: StyleProp<ViewStyle>
}

const VARIANTS: Record<string, ButtonVariant> = {
  primary: 'primaryBrand',
  tertiary: 'primaryDark',
  disabled: 'tertiary',
}

/**
 * A missing or unknown type gives 'secondary'.
 */
const getButtonVariant = ({uiStyle}: MessageAction) => VARIANTS[uiStyle?.type ?? ''] ?? 'secondary'

/** Only one action of a message runs at a time. */
export const MessageButtons = memo(function MessageButtons({messageId, buttons, style}: Props) {
  const {onMessageAction} = useChatContext()
  const [runningId, setRunningId] = useState<string>()

  const [callAction] = useWriteOnce(async (action: MessageAction, event: unknown) => {
    // This state shows up with the next render, too late for a second press in the same moment;
    // useWriteOnce holds that one back.
    setRunningId(action._id)
    // The engine has told the host of a failure already.
    await onMessageAction(action, messageId, event).catch(noop)
    // Reached after a failure too, as the catch above swallows it; otherwise the buttons would
    // stay locked.
    setRunningId(undefined)
  })

  return (
    <View style={[styles.column, style]}>
      {buttons.map(action => (
        <Button
          key={action._id}
          size="s"
          variant={getButtonVariant(action)}
          loading={runningId === action._id}
          disabled={
            action.uiStyle?.type === 'disabled' || (runningId !== undefined && runningId !== action._id)
          }
          onPress={event => callAction(action, event)}
        >
          {action.label ?? 'Неизвестная кнопка'}
        </Button>
      ))}
    </View>
  )
})

const styles = StyleSheet.create({column: {minWidth: '100%', justifyContent: 'center', gap: 12}})
