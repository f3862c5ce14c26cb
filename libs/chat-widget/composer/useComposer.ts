import {useIsMounted, useMount, usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {useEffect, useLayoutEffect} from 'react'
import {
  type ChatProps,
  type ChatUser,
  CONFIRM_CANCEL_EDIT_MESSAGE,
  CONFIRM_UNABLE_EDIT_MESSAGE,
  chatMemory,
  type EditMessageVariables,
  type EnrichedMessage,
  type FocusMode,
  type FocusState,
  hasImageContent,
  isRecentMessage,
  type MessageImage,
  type SetText,
  useEditMessageMutation,
  useNotifyIsTyping,
  useSenderState,
  useSendMessageMutation,
  useTextWithSuggestion,
} from '~/libs/chat-widget-core'
import {appState} from '~/platform/appState'
import {showToast} from '~/shared/ui/uikit'
import {findLostPhotos, parseRNImages} from '../attachments/photos'
import {type PickedFile, withFiles} from '../attachments/pickedFiles'
import {useAttachments} from '../attachments/useAttachments'
import {useHandlers} from '../options/handlers'
import {useOptions} from '../options/options'

export interface ComposerProps {
  chatProps: ChatProps
  /** Absent while the chat loads. */
  currentUser?: ChatUser
  focusMode: FocusMode
  focusMessage: EnrichedMessage | null
  setFocus(focus: FocusState): void
  cancelFocus(): void
}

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

interface Edit {
  text: string
  kept?: MessageImage[]
  files?: PickedFile[]
}

/** What the server has not yet taken, by message id. After a failure the next edit of the message starts from it. */
const unsavedEdits = chatMemory<Edit>()

/** Picked for messages that were not sent, by chat id. */
const unsentPhotos = chatMemory<PickedFile[]>()

type AddPhotos = (photos: PickedFile[]) => void

/** The open composers, by chat id. Photos may come from iCloud when the one that asked for them has gone. */
const openComposers = new Map<string, AddPhotos>()

function addToOpenChat(chatId: string, photos: PickedFile[]) {
  const add = openComposers.get(chatId)
  if (add) add(photos)
  else unsentPhotos.set(chatId, withFiles(unsentPhotos.get(chatId) ?? [], photos))
}

function useOpenComposer(chatId: string, add: AddPhotos) {
  useMount(() => {
    openComposers.set(chatId, add)
    void findLostPhotos(chatId).then(photos => photos.length > 0 && addToOpenChat(chatId, photos))
    return () => {
      if (openComposers.get(chatId) === add) openComposers.delete(chatId)
    }
  })
}

/** What an edit makes of a message. The new message that the composer held before waits beneath it. */
function useEditContent(edited: EnrichedMessage | null) {
  const [text, setText] = useTextWithSuggestion()
  const photos = useAttachments()
  const {reset} = photos

  useLayoutEffect(() => {
    if (!edited) return
    const own: Edit = {text: edited.$content.text, kept: hasImageContent(edited) ? edited.images : undefined}
    const start = unsavedEdits.get(edited._id) ?? own
    setText(start.text)
    reset(start.kept, start.files)
  }, [edited, setText, reset])

  return {text, setText, photos}
}

/** What the composer holds, and all that the specialist can do with it. */
export function useComposer({
  chatProps,
  currentUser,
  focusMode,
  focusMessage,
  setFocus,
  cancelFocus,
}: ComposerProps) {
  const edited = focusMode === 'EDIT' ? focusMessage : null
  const {callConfirmDialog} = useHandlers()
  const {maxLength} = useOptions().behaviour.sender
  const {mutate: send} = useSendMessageMutation(chatProps, focusMessage)
  const {mutateAsync: edit} = useEditMessageMutation(chatProps)
  const [draft, setDraft, isReady] = useSenderState(chatProps, useBeforeUnload)
  const draftPhotos = useAttachments(unsentPhotos.get(chatProps.chatId))
  const editContent = useEditContent(edited)
  const text = edited ? editContent.text : draft
  const {files, kept, previews, validate, add} = edited ? editContent.photos : draftPhotos
  useNotifyIsTyping(chatProps, text)

  // The draft's text is stored by itself.
  const keepUnsent = usePersistCallback(() => {
    unsentPhotos.set(chatProps.chatId, draftPhotos.files)
    if (edited) unsavedEdits.set(edited._id, {text, kept, files})
  })
  useMount(() => keepUnsent)
  useOpenComposer(chatProps.chatId, draftPhotos.add)
  const isMounted = useIsMounted()

  const setText: SetText = usePersistCallback((value, isSuggestion) =>
    edited && !isSuggestion ? editContent.setText(value) : setDraft(value, isSuggestion),
  )

  const hasContent = text.trim() !== '' || previews.length > 0
  const canAttach = !edited || hasImageContent(edited)

  /** Gives whether the specialist has agreed to lose the edit. */
  async function dropEdit({_id}: EnrichedMessage) {
    if (!(await callConfirmDialog({message: CONFIRM_CANCEL_EDIT_MESSAGE}))) return false
    unsavedEdits.delete(_id)
    cancelFocus()
    return true
  }

  // One chat may be open twice, once over the other.
  const addToDraft = (photos: PickedFile[]) =>
    isMounted() ? draftPhotos.add(photos) : addToOpenChat(chatProps.chatId, photos)

  const [attach] = useWriteOnce(async (picked: PickedFile[]) => {
    const accepted = validate(picked)
    if (accepted.length === 0) return
    if (!edited) return addToDraft(accepted)
    if (canAttach) return add(accepted)
    // The edit of a text has failed and come back while the picker was open.
    if (await dropEdit(edited)) addToDraft(accepted)
  })

  /** Who has begun something else meanwhile isn't taken out of it. */
  const reopenEdit = usePersistCallback((message: EnrichedMessage, draftBefore: string) => {
    if (focusMode === 'SEND' && draft === draftBefore) setFocus({message, mode: 'EDIT'})
  })

  async function saveEdit(message: EnrichedMessage, content: Omit<EditMessageVariables, 'messageId'>) {
    const unsaved = {text, kept, files}
    const isNewest = () => unsavedEdits.get(message._id) === unsaved
    unsavedEdits.set(message._id, unsaved)
    try {
      await edit({...content, messageId: message._id, savedImageIds: kept.map(({_id}) => _id)})
      if (isNewest()) unsavedEdits.delete(message._id)
    } catch {
      if (isNewest()) reopenEdit(message, draft)
    }
  }

  const [submit] = useWriteOnce(async () => {
    if (!currentUser || !hasContent) return
    // Here and not by the field, which would cut the end of a pasted text off without a word.
    if (text.trim().length > maxLength)
      return void showToast(`Сообщение длиннее ${maxLength} знаков. Сократите его или отправьте частями`, {
        design: 'danger',
      })
    if (edited && !isRecentMessage(edited.dateEdited ?? edited.dateCreated))
      return void showToast(CONFIRM_UNABLE_EDIT_MESSAGE)

    // At once: what is typed while the photos are measured belongs to the next message.
    if (!edited) {
      setDraft('')
      draftPhotos.reset()
    }
    const hasFiles = files.length > 0
    const content = {
      text: text.trim(),
      files: hasFiles ? Object.fromEntries(files.map(file => [file.key, file])) : undefined,
      images: [...kept, ...(hasFiles ? await parseRNImages(files) : [])],
    }
    if (edited) void saveEdit(edited, content)
    else send({...content, chatId: chatProps.chatId, author: currentUser, replyToId: focusMessage?._id})
    cancelFocus()
  })

  const [closeFocus] = useWriteOnce(async () => {
    if (edited) await dropEdit(edited)
    else cancelFocus()
  })

  return {
    isReady,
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
