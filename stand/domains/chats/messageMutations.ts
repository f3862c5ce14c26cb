/*
 * Carries out the specialist's requests on messages: it checks them against the caller's account,
 * stores any files and passes the change to the chats store, which tells the listeners.
 * `liveMessage` and `ownMessage` are the gates: reactions need a message that isn't deleted in a
 * writable chat, edits and deletions also need the specialist as its author. Requests that fail a
 * check get an unpublished or unsuccessful result instead of an error.
 */
import type * as Schema from '@vandro/network/schema.generated'
import type {Caller, Domain} from '../../contract'
import type {World} from '../../world'
import type {Message} from './chat'
import {createUploads, isPicture} from './chatPictures'
import {createChats} from './createChats'
import {messageView, reactionView} from './views'

const REFUSED = {published: false}
const published = (message: Message) => ({published: true, message: messageView(message)})

/** What a specialist does with messages: sends, edits, deletes, reads and reacts. */
export function messageMutations(world: World): Domain['mutation'] {
  const chats = world.use(createChats)
  const uploads = world.use(createUploads)

  async function send(input: Schema.SendMessageInput, {account}: Caller, files: File[] = []) {
    const chat = chats.chatOf(account, input.chatId)
    const text = input.text ?? ''
    // Spaces alone don't count as text, but files may go without any. All checks come before the
    // upload, so a refused message leaves no pictures stored.
    if (!chat?.writable || !files.every(isPicture) || (!text.trim() && !files.length)) return REFUSED
    const {replyToId, intercomOrderId} = input
    // The message is written once the files are kept, so a text sent meanwhile can land above it.
    const pictures = await uploads.keep(files)
    return published(chats.specialistWrites(chat, {text, pictures, replyToId, intercomOrderId}))
  }

  // A caption without files is refused here, not sent as plain text.
  const sendFiles = ({input}: Schema.MutationSendOFileToChatArgs, caller: Caller) =>
    caller.files?.length ? send({...input, text: input.caption}, caller, caller.files) : REFUSED

  function liveMessage({account}: Caller, id: string) {
    const message = chats.messageOf(account, id)
    return message?.chat.writable && !message.isDeleted ? message : undefined
  }

  function ownMessage(caller: Caller, id: string) {
    const message = liveMessage(caller, id)
    // For a missing message both sides are undefined and compare equal, which still gives
    // undefined.
    return message?.author === message?.chat.me ? message : undefined
  }

  async function edit({messageId, caption, savedImageIds}: Schema.EditImageMessageInput, caller: Caller) {
    const message = ownMessage(caller, messageId)
    const {files = []} = caller
    // A missing list turns into an empty one, so the saved pictures go; `chats.edit` would take
    // undefined as keeping them all.
    const kept = savedImageIds ?? []
    // An edit must leave something: an empty caption passes if at least one picture is kept or
    // added.
    const isEmpty = !caption?.trim() && !kept.length && !files.length
    if (!message || isEmpty || !files.every(isPicture)) return REFUSED
    chats.edit(message, caption ?? '', {kept, added: await uploads.keep(files)})
    return published(message)
  }

  return {
    sendMessage: ({input}: Schema.MutationSendMessageArgs, caller) => send(input, caller),
    sendOFileToChat: sendFiles,
    sendIFileToChat: sendFiles,
    editMessage: ({input}: Schema.MutationEditMessageArgs, caller) =>
      edit({...input, caption: input.text}, caller),
    editImageMessage: ({input}: Schema.MutationEditImageMessageArgs, caller) => edit(input, caller),

    deleteMessage({input}: Schema.MutationDeleteMessageArgs, caller) {
      const message = ownMessage(caller, input.messageId)
      if (!message) return REFUSED
      chats.remove(message)
      return published(message)
    },

    messageShown({input}: Schema.MutationMessageShownArgs, {account}) {
      // Repeated ids count once, and ids the account doesn't own are skipped without failing the
      // rest.
      const shown = [...new Set(input.shownMessagesIds)].flatMap(id => chats.messageOf(account, id) ?? [])
      // Grouped by chat because `read` works on one chat and tells of it in one event. It gives
      // back just the newly read: for ids 7, 7 and 8 with 8 read before, the answer lists 7.
      const byChat = [...new Set(shown.map(({chat}) => chat))].map(chat => ({
        _id: chat.id,
        messengerType: chat.messenger.relType,
        messengerExtId: chat.messenger.relValue,
        messagesIds: chats
          .read(
            chat,
            chat.me,
            shown.filter(message => message.chat === chat),
          )
          .map(({id}) => id),
      }))
      return {
        published: true,
        updatedMessagesIds: byChat.flatMap(({messagesIds}) => messagesIds),
        updatedMessagesIdsByContainerId: byChat,
      }
    },

    addMessageReaction({input}: Schema.MutationAddMessageReactionArgs, caller) {
      const message = liveMessage(caller, input.messageId)
      if (!message) return REFUSED
      // The reaction is always the specialist's, and replaces the one the specialist had on this
      // message.
      const reaction = chats.react(message, message.chat.me, input.reactionType)
      return {published: true, reaction: reactionView(message, reaction)}
    },

    removeMessageReaction({input}: Schema.MutationRemoveMessageReactionArgs, caller) {
      const message = liveMessage(caller, input.messageId)
      const reaction = message?.reactions.find(({id}) => id === input.reactionId)
      // An unknown reaction has no author and fails the same comparison as one left by the other
      // side.
      if (!message || reaction?.author !== message.chat.me) return {success: false}
      chats.unreact(message, reaction.author)
      return {success: true}
    },
  }
}
