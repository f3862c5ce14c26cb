import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {isUselessError} from '@vandro/network/networkErrors'
import {type ChatEvent, convertEventToLog} from '~/libs/chat-widget-core'

const LOG_METHODS = {FATAL: 'error', ERROR: 'error', INFO: 'info', DEBUG: 'debug'} as const
const LOG_TAGS = ['#chat', DomainEnum.CHAT, DomainEnum.CHAT_KE]

export function loggerListener(event: ChatEvent) {
  const {type, level, error} = event
  if (level === 'ERROR' && isUselessError({name: error?.type, message: error?.message})) return
  logger[LOG_METHODS[level]](convertEventToLog(event, LOG_TAGS), `${LogTags.Chat} ChatWidget. ${type}`)
}
