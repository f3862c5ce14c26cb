import {useWriteOnce} from '@vandro/hooks'
import {useEffect} from 'react'
import {
  type ChatProps,
  type ChatUser,
  CONFIRM_CANCEL_EDIT_MESSAGE,
  type EnrichedMessage,
  type FocusMode,
  hasImageContent,
  isRecentMessage,
  useEditMessageMutation,
  useNotifyIsTyping,
  useSenderState,
  useSendMessageMutation,
} from '~/libs/chat-widget-core'
import {appState} from '~/platform/appState'
import {showToast} from '~/shared/ui/uikit'
import {parseRNImages} from '../attachments/photos'
import type {PickedFile} from '../attachments/pickedFiles'
import {useAttachments} from '../attachments/useAttachments'
import {useHandlers} from '../options/handlers'

export interface ComposerProps {
  chatProps: ChatProps
  /** Absent while the chat loads. */
  currentUser?: ChatUser
  focusMode: FocusMode
  focusMessage: EnrichedMessage | null
  cancelFocus(): void
}

const TOO_LATE_TO_EDIT =
  'Невозможно отредактировать сообщение, пожалуйста, скопируйте текст и отправьте новое.'

/** The system may end an app that is not in front without telling it. */
function useBeforeUnload(save: () => void) {
  useEffect(
    () =>
      appState.subscribe(state => {
        if (state !== 'active') save()
      }),
    [save],
  )
}

/** What the composer holds, and all that the specialist can do with it. */
export function useComposer({chatProps, currentUser, focusMode, focusMessage, cancelFocus}: ComposerProps) {
  const edited = focusMode === 'EDIT' ? focusMessage : null
  const {callConfirmDialog} = useHandlers()
  const {mutate: send} = useSendMessageMutation(chatProps, focusMessage)
  const {mutate: edit} = useEditMessageMutation(chatProps)
  const [text, setText] = useSenderState(chatProps, useBeforeUnload, {isEditing: !!edited})
  const {files, kept, previews, validate, add, reset} = useAttachments(!!edited)
  useNotifyIsTyping(chatProps, text)

  useEffect(() => {
    if (!edited) return
    setText(edited.$content.text)
    reset(hasImageContent(edited) ? edited.images : undefined)
  }, [edited, setText, reset])

  const hasContent = text.trim() !== '' || previews.length > 0
  const canAttach = !edited || hasImageContent(edited)
  const confirmLeavingEdit = () => callConfirmDialog({message: CONFIRM_CANCEL_EDIT_MESSAGE})

  function clear() {
    setText('')
    reset()
    cancelFocus()
  }

  const [attach] = useWriteOnce(async (picked: PickedFile[]) => {
    const accepted = validate(picked)
    if (accepted.length === 0) return
    if (!canAttach) {
      if (!(await confirmLeavingEdit())) return
      cancelFocus()
    }
    add(accepted)
  })

  const [submit] = useWriteOnce(async () => {
    if (!currentUser || !hasContent) return
    if (edited && !isRecentMessage(edited.dateEdited ?? edited.dateCreated))
      return void showToast(TOO_LATE_TO_EDIT)

    const hasFiles = files.length > 0
    const content = {
      text: text.trim(),
      files: hasFiles ? Object.fromEntries(files.map(file => [file.key, file])) : undefined,
      images: [...kept, ...(hasFiles ? await parseRNImages(files) : [])],
    }
    if (edited) edit({...content, messageId: edited._id, savedImageIds: kept.map(({_id}) => _id)})
    else send({...content, chatId: chatProps.chatId, author: currentUser, replyToId: focusMessage?._id})
    clear()
  })

  const [closeFocus] = useWriteOnce(async () => {
    if (!edited) cancelFocus()
    else if (await confirmLeavingEdit()) clear()
  })

  return {
    text,
    setText,
    previews,
    hasContent,
    canAttach,
    // An edit can't turn a message with pictures into one without.
    canRemovePictures: !edited || previews.length > 1,
    attach,
    submit,
    closeFocus,
  }
}
