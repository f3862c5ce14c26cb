/*
 * Draws the composer: the bar for a reply or an edit, the picked pictures, and the field with its
 * two buttons. The state lives in useComposer, which gets the props whole, and what is typed or
 * pressed goes back to it. Once that state is ready, setting the text and moving the focus are
 * also offered to other parts of the chat through the registered controls.
 */
import {memo, useEffect, useMemo, useRef} from 'react'
import {StyleSheet, type TextInput, View} from 'react-native'
import {useSetInputControls} from '~/libs/chat-widget-core'
import {textField} from '~/platform/textField'
import {Divider} from '~/shared/ui/uikit'
import {ImagesPreview} from '../attachments/ImagesPreview'
import {MessageSenderActions} from '../attachments/MessageSenderActions'
import {useOptions} from '../options/options'
import {INPUT_ACTION_LOCATOR, SUBMIT_BUTTON_LOCATOR} from '../testIds'
import {Focus} from './Focus'
import {IconButton} from './IconButton'
import {MessageInput} from './MessageInput'
import {type ComposerProps, useComposer} from './useComposer'

interface Props extends ComposerProps {
  /** Of the text input only. */
  disabled?: boolean
}

export const ChatSender = memo(function ChatSender({disabled, ...props}: Props) {
  const {focusMessage, focusMode} = props
  const {behaviour, labels, layout, swap} = useOptions()
  // insetSubmitButton decides two things: where the send button stands, and its look, which is
  // plain inside the field and filled beside it.
  const {showActions, insetActions, insetSubmitButton} = layout.sender
  const composer = useComposer(props)
  const {isReady, text, setText, previews, hasContent, canAttach, attach, submit} = composer
  const input = useRef<TextInput>(null)
  const {chatId} = props.chatProps
  const registerControls = useSetInputControls(chatId)

  // Nothing is registered until isReady. The effect returns what registerControls gives, so that
  // React can run it as the clean-up when the chat changes or closes.
  useEffect(
    () =>
      isReady
        ? registerControls({
            setText,
            // The ref is read at the call and not at registration, so it gives the field that is
            // mounted then.
            focusInput: () => textField.focus(input.current),
            blurInput: () => input.current?.blur(),
          })
        : undefined,
    [isReady, registerControls, setText],
  )

  // The same elements while the text changes, so that a typed letter draws the field and not its buttons.
  const actions = useMemo(
    () => (
      <MessageSenderActions
        chatId={chatId}
        onSelectImages={attach}
        renderTrigger={open => (
          <IconButton
            iconName={swap.actionsButtonIcon}
            iconColor={canAttach ? 'g500' : 'g250'}
            aria-label="Прикрепить фото"
            testID={INPUT_ACTION_LOCATOR}
            onPress={canAttach ? open : undefined}
          />
        )}
      />
    ),
    [chatId, attach, canAttach, swap.actionsButtonIcon],
  )
  // Put into the field only when hasContent is true: a text of three spaces shows no button, one
  // photo without text does.
  const sendButton = useMemo(
    () => (
      <IconButton
        iconName={swap.submitButtonIcon}
        filled={!insetSubmitButton}
        aria-label="Отправить"
        testID={SUBMIT_BUTTON_LOCATOR}
        onPress={submit}
      />
    ),
    [submit, insetSubmitButton, swap.submitButtonIcon],
  )

  // The mode is checked beside the message because the bar has no form for 'SEND'.
  return (
    <View style={styles.composer}>
      {previews.length > 0 && <Divider />}
      {focusMessage && focusMode !== 'SEND' && (
        <Focus message={focusMessage} mode={focusMode} onCancelFocus={composer.closeFocus} />
      )}
      {previews.length > 0 && <ImagesPreview images={previews} canRemove={composer.canRemovePictures} />}
      <Divider />
      <MessageInput
        ref={input}
        value={text}
        onChangeText={typed => setText(typed)}
        disabled={disabled}
        placeholder={labels.senderPlaceholder ?? undefined}
        autoFocus={behaviour.sender.autoFocus}
        maxNumberOfLines={behaviour.sender.maxLines}
        allowFontScaling={layout.allowFontScaling}
        leading={showActions && actions}
        trailing={hasContent && sendButton}
        insetLeading={insetActions}
        insetTrailing={insetSubmitButton}
      />
    </View>
  )
})

const styles = StyleSheet.create({composer: {width: '100%'}})
