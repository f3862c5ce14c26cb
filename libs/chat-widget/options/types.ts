import type {ComponentType, PropsWithChildren, ReactNode, Ref} from 'react'
import type {ImageProps, SectionList, SectionListProps} from 'react-native'
import type {
  ChatUser,
  ContextMenuOptions,
  CoreBehaviour,
  CoreHandlers,
  CoreLabels,
  CoreLayout,
  DeepPartial,
  EnrichedMessage,
  LocalActionHandler,
} from '~/libs/chat-widget-core'
import type {ButtonVariant, ColorName} from '~/shared/ui/uikit'
import type {DateSection} from '../list/sections'
import type {ErrorStateProps, StateProps} from '../states/stateViews'

type ListProps = SectionListProps<EnrichedMessage, DateSection> & {
  ref?: Ref<SectionList<EnrichedMessage, DateSection>>
}

/** The engine's options, and what the phone adds to them. */
export interface ChatOptions {
  behaviour: CoreBehaviour & {sender: {autoFocus?: boolean}}
  labels: CoreLabels & {chatErrorRetryLabel: string | null}
  layout: CoreLayout & {
    allowFontScaling: boolean
    /** Keeps the picture of an empty or failed chat while the keyboard is up. */
    alwaysShowChatStateIcon?: boolean
    messageIconReadColor: ColorName
    /** An inset button stands inside the input's frame. */
    sender: {showActions: boolean; insetActions: boolean; insetSubmitButton: boolean}
  }
  contextMenu: ContextMenuOptions
  swap: {
    chat: {
      EmptyState: ComponentType<StateProps>
      ErrorState: ComponentType<ErrorStateProps>
      LoadingState: ComponentType<StateProps>
    }
    actionsButtonIcon: string
    submitButtonIcon: string
    /** Draws the pictures of an album, and must call `onLoad`. */
    ImageRenderer: ComponentType<ImageProps & {contentFit?: 'cover'}>
    SectionListComponent: ComponentType<ListProps>
    KeyboardWrapper: ComponentType<
      PropsWithChildren<{behavior?: 'height' | 'padding'; keyboardVerticalOffset?: number}>
    >
    /** `authorName` is the line above the first message of an author's run. */
    message?: {authorName?(author: ChatUser, message: EnrichedMessage): ReactNode}
  }
}

export type PartialChatOptions = DeepPartial<ChatOptions>

export interface ConfirmAction {
  label: string
  value: boolean
  variant?: ButtonVariant
}

export interface ConfirmRequest {
  message: string
  title?: string
  actions?: ConfirmAction[]
}

export type PhotoSource = 'camera' | 'gallery'

/** What a chat's parts may call. */
export interface HandlerSet extends Omit<CoreHandlers, 'callConfirmDialog'> {
  callConfirmDialog(request: ConfirmRequest): Promise<boolean>
  permissionErrorHandler(permission: PhotoSource): void
  /** A photo in the composer comes without a message. */
  messageImageViewHandler?(image: {url: string}, message?: EnrichedMessage, event?: unknown): void
}

/** What a host may give. It can't replace the phone's handling of actions, only act before or after it. */
export interface ChatHandlers extends Partial<Omit<HandlerSet, 'messageActionHandler'>> {
  messageActionPreHandler?: LocalActionHandler
  messageActionPostHandler?: LocalActionHandler
}
