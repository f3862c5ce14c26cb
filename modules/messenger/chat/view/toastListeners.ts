import {isSessionEnding} from '@vandro/network/session/watchSession'
import {
  CHAT_EVENTS,
  type ChatEvent,
  getFilesValidationErrorMessage,
  isPhoneAction,
} from '~/libs/chat-widget-core'
import {appState} from '~/platform/appState'
import {showToast, type ToastDesign} from '~/shared/ui/uikit'
import {detailsOf} from './eventDetails'

const ACTION_FAILED = 'Не удалось выполнить действие'

/** The server and the app speak Russian to the specialist. The rest is the system's own, and meant for the log. */
const wordsOf = ({error}: ChatEvent) =>
  error?.message && /[а-яё]/i.test(error.message) ? error.message : ACTION_FAILED

export function getErrorMessageByChatEvent(event: ChatEvent) {
  const {action, actionId, validationErrors = []} = detailsOf(event).msgData ?? {}
  switch (event.type) {
    case CHAT_EVENTS.SENDER_FILES_REJECTED: {
      const {title, details} = getFilesValidationErrorMessage(validationErrors)
      return [title, ...details].join('\n')
    }
    case CHAT_EVENTS.CHATS_LOADING_ERROR:
    case CHAT_EVENTS.MESSAGES_LOADING_ERROR:
      return 'Не удалось загрузить чат\nВозможно нет соединения с интернетом?'
    case CHAT_EVENTS.SEND_MESSAGE_ERROR:
      return 'Не удалось отправить сообщение'
    case CHAT_EVENTS.DELETE_MESSAGE_ERROR:
      return 'Не удалось удалить сообщение'
    case CHAT_EVENTS.EDIT_MESSAGE_ERROR:
      return 'Не удалось отредактировать сообщение'
    case CHAT_EVENTS.CALL_MESSAGE_ACTION_ERROR:
      // The phone dials without the server.
      return action && isPhoneAction(action) ? undefined : ACTION_FAILED
    case CHAT_EVENTS.MESSAGE_LINK_HANDLER_ERROR:
      return wordsOf(event)
    case CHAT_EVENTS.MESSAGE_ACTION_HANDLER_ERROR: {
      // The specialist can still dial the number or type the address.
      const text = wordsOf(event)
      if (action?.type === 'call') return `${text}\n📞 ${action.phone}`
      return action?.type === 'url' ? `${text}\n🌐 ${action.url}` : text
    }
    case CHAT_EVENTS.MESSAGE_ACTION_UNMATCHED:
      return `${ACTION_FAILED}\nНет соответствующего action для ${actionId}`
    default:
      return undefined
  }
}

export function errorListener(event: ChatEvent) {
  const text = getErrorMessageByChatEvent(event)
  // The toast would stand over the login.
  // Whoever has put the app away meanwhile is told at the return.
  if (text && !isSessionEnding()) appState.onceInFront(() => showToast(text, {design: 'danger'}))
}

const NOTE_DURATION_MS = 5000

const DESIGN_BY_LEVEL = new Map<unknown, ToastDesign>([
  ['DANGER', 'danger'],
  ['SUCCESS', 'success'],
])

/** Shows what the server has to say about a button of a message. */
export function succeededMessageActionsListener(event: ChatEvent) {
  if (event.type !== CHAT_EVENTS.CALL_MESSAGE_ACTION_SUCCESS) return
  const note = detailsOf(event).data?.notificationMessage
  const {text, level} = note ?? {}
  if (!text) return
  const options = {design: DESIGN_BY_LEVEL.get(level) ?? 'default', duration: NOTE_DURATION_MS}
  // The number may be dialled meanwhile, in another app.
  appState.onceInFront(() => showToast(text, options))
}
