/*
 * Defines the options of a chat, their default values and the rules for merging partial records
 * into them. mergeCoreOptions lays records over DEFAULT_OPTIONS and gives a full set, while
 * mergeCorePublicOptions joins records without the defaults. Both use coreOptionsMerger, so a
 * sticky-scroll list is treated alike in each. The scope's options cell starts with
 * DEFAULT_OPTIONS.
 */
import type {FileLimits} from '../composer/validateFiles'
import type {
  ChatMessage,
  ChatUser,
  ChatUserIdentity,
  EnrichedMessage,
  MessageAction,
  MessageDirection,
} from '../records/records'
import {type DeepPartial, type MergeCustomizer, pureMergeWith} from '../shared/pureMergeWith'

/** Kinds of users, where "currentUser" stands for the person who uses the app. */
type Authors = string[]
type MessagePredicate = (message: EnrichedMessage) => boolean
/**
 * Takes the message as the cache holds it, so $type and $content aren't there to use, unlike in a
 * MessagePredicate.
 */
export type TextProcessor = (text: string, message: ChatMessage) => string
/** An address, or a picture of the app's own. */
type AvatarPicture = (user: ChatUser) => string | number | null | undefined

export interface CoreBehaviour {
  initialScroll: 'unread' | 'end' | 'messageId'
  highlightMessageId?: string
  /** Whose new messages don't pull the list down. */
  disableStickyScrollFrom: Authors | 'all' | 'none'
  imageValidation: FileLimits
  sender: {maxLength: number; maxLines: number}
  avatar: {source: AvatarPicture; fallback?: AvatarPicture}
  $typeMapping: {outbound: Authors; system: Authors}
  $messageHtmlProcessor: TextProcessor
  messageButtonsProcessor(
    buttons: MessageAction[] | undefined,
    message: ChatMessage,
  ): MessageAction[] | undefined
  unreadsPredicate: MessagePredicate
  whoReadProcessor?(message: ChatMessage, currentUser: ChatUser): ChatUserIdentity[]
  messageTextReplacer?: TextProcessor
  /**
   * Read through includeSupportFieldsAtom, where a missing value counts as false.
   */
  includeSupportFields?: boolean
  /**
   * On each write of the options coreSideEffects hands this to setGlobalTimezone. Without a value
   * it makes no call.
   */
  fixedTimezone?: string
  /** Actions that run on the phone alone, without a call to the server. */
  ignoreMessageActionPredicate?(action: MessageAction): boolean
  reportMessageShownPredicate?: MessagePredicate
  messageShouldShowAuthorNamePredicate?(message: EnrichedMessage, neighbour?: EnrichedMessage): boolean
}

export interface CoreLabels {
  /** Null shows no notice. */
  chatDisabled: string | null
  chatEmptyTitle: string
  chatEmptyMessage?: string
  chatErrorTitle: string
  chatErrorMessage?: string
  messageDeletedStamp: string
  senderPlaceholder: string
}

type AvatarPosition = 'none' | 'every' | 'top' | 'bottom' | 'sticky-top' | 'sticky-bottom'

export interface CoreLayout {
  avatarPosition: Partial<Record<MessageDirection, AvatarPosition>>
  displayReadStatusPredicate: MessagePredicate
  displayTimePredicate: MessagePredicate
}

export interface ContextMenuAction {
  id: string
  text: string
  isDestructive?: boolean
}

export interface ContextMenuOptions {
  withReactions: MessagePredicate
  actions(message: EnrichedMessage): ContextMenuAction[]
}

interface CoreSwap {
  /** Their props are the screens' business. */
  chat: Record<'EmptyState' | 'ErrorState' | 'LoadingState', unknown>
}

export interface CoreOptions {
  behaviour: CoreBehaviour
  labels: CoreLabels
  layout: CoreLayout
  contextMenu: ContextMenuOptions
  swap: CoreSwap
}

/**
 * Throws when the returned function is called, not when it is made, so the defaults can be built
 * at load time. The return type never lets it stand in for a handler of any result.
 */
export const notImplemented = (name: string) => (): never => {
  throw new Error(`${name} is not implemented`)
}

const PICTURE_TYPES = ['image/jpg', 'image/jpeg', 'image/pjpeg', 'image/png', 'image/x-png', 'image/gif']
/** @unreached */
export const DEFAULT_UPLOAD_TYPES = PICTURE_TYPES.join(',')

/**
 * 1,048,576 bytes, which makes maxSize 15,728,640 and maxTotalSize 104,857,600. Six pictures of
 * the largest size come to 90 MiB and a seventh to 105, so the total can run out before maxFiles
 * does.
 */
const MEBIBYTE = 1024 ** 2
const isBot = (user: ChatUser) => user.extUserType === 'BOT'

export const DEFAULT_OPTIONS: CoreOptions = {
  behaviour: {
    initialScroll: 'unread',
    disableStickyScrollFrom: ['currentUser'],
    imageValidation: {
      acceptTypes: PICTURE_TYPES,
      maxFiles: 10,
      maxSize: 15 * MEBIBYTE,
      maxTotalSize: 100 * MEBIBYTE,
    },
    sender: {maxLength: 1000, maxLines: 4},
    avatar: {
      // Source and fallback divide the users between them: a bot gets nothing here and the bundled
      // picture below. A person without an avatar gets undefined from both.
      source: user => (isBot(user) ? undefined : user.userMsngrEnrich?.avatars?.default),
      fallback: user => (isBot(user) ? require('./avatarBot.png') : undefined),
    },
    $typeMapping: {outbound: ['currentUser'], system: ['BOT']},
    $messageHtmlProcessor: html => html,
    messageButtonsProcessor: buttons => buttons,
    // The user's own messages don't count even when flagged unread, and a null or missing flag
    // counts as read.
    unreadsPredicate: message => Boolean(message.isUnread) && message.$type !== 'outbound',
    // Compares the kind of user, not the id. For a "CLIENT", other clients who have read the
    // message are left out too, while an "ADMIN" stays.
    whoReadProcessor: ({whoRead}, me) => whoRead.filter(reader => reader.extUserType !== me.extUserType),
  },
  labels: {
    chatDisabled: 'Вы не можете писать в этот чат',
    chatEmptyTitle: 'Напишите первое сообщение',
    chatErrorTitle: 'У нас что-то сломалось',
    messageDeletedStamp: 'Сообщение удалено',
    senderPlaceholder: 'Сообщение',
  },
  layout: {
    avatarPosition: {inbound: 'sticky-bottom', outbound: 'none', system: 'none'},
    displayReadStatusPredicate: message => message.$type === 'outbound',
    displayTimePredicate: message => message.$type !== 'system',
  },
  contextMenu: {withReactions: () => false, actions: () => []},
  swap: {
    chat: {
      EmptyState: notImplemented('EmptyState component'),
      ErrorState: notImplemented('ErrorState component'),
      LoadingState: notImplemented('LoadingState component'),
    },
  },
}

/** An empty `disableStickyScrollFrom` becomes "none" where it replaces a value. All else merges in the ordinary way. */
export const coreOptionsMerger: MergeCustomizer = (merged, incoming, key) => {
  // Undefined hands the key back to the ordinary merge. The key is matched by name alone.
  if (key !== 'disableStickyScrollFrom') return undefined
  if (!incoming) return merged
  // A list replaces the earlier one whole: ['BOT'] over ['currentUser'] gives ['BOT'], and [] over
  // it gives "none". With no earlier value [] stays [], and turns into "none" once it is merged
  // over the defaults.
  return merged && Array.isArray(incoming) && !incoming.length ? 'none' : incoming
}

/** The first record beats the second, and the later ones beat both. */
export const mergeCoreOptions = (first?: object, second?: object, ...later: (object | undefined)[]) =>
  pureMergeWith<CoreOptions>(DEFAULT_OPTIONS, [second, first, ...later], coreOptionsMerger)

/**
 * A field that no record names stays absent, so the result can be merged again without defaults
 * hiding other values.
 */
export const mergeCorePublicOptions = <Options extends object = DeepPartial<CoreOptions>>(
  ...records: (Options | undefined)[]
) => pureMergeWith<Options>({}, records, coreOptionsMerger)
