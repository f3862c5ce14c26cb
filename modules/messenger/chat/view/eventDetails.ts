import type {ChatEvent, FileRejection, MessageAction} from '~/libs/chat-widget-core'

/** What the events that the app acts on carry. The engine's event type leaves that open, so each field is read only for its own event. */
interface EventDetails {
  msgData?: {action?: MessageAction; actionId?: string; validationErrors?: FileRejection[]}
  data?: {
    sendMessage?: {message?: {_id: string; __typename?: string} | null} | null
    notificationMessage?: {text?: string | null; level?: string | null} | null
  }
}

export const detailsOf = (event: ChatEvent) => event as EventDetails
