import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {isUselessError} from '@vandro/network/networkErrors'
import pickBy from 'lodash/pickBy'
import {type ChatEvent, convertEventToLog} from '~/libs/chat-widget-core'

const LOG_METHODS = {FATAL: 'error', ERROR: 'error', INFO: 'info', DEBUG: 'debug'} as const
const LOG_TAGS = ['#chat', DomainEnum.CHAT, DomainEnum.CHAT_KE]

/** The other variables of a request may hold what people wrote, and their names. */
const LOGGED_VARIABLE = /(Id|Ids|Type)$|^(relValue|page)$/

export function loggerListener(event: ChatEvent) {
  const {type, level, error} = event
  if (level === 'ERROR' && isUselessError({name: error?.type, message: error?.message})) return
  logger[LOG_METHODS[level]](
    convertEventToLog(withoutWords(event), LOG_TAGS),
    `${LogTags.Chat} ChatWidget. ${type}`,
  )
}

function withoutWords(event: ChatEvent): ChatEvent {
  const {msgData, zelko} = event
  if (!msgData?.variables) return event
  const variables = pickBy(msgData.variables, (_, name) => LOGGED_VARIABLE.test(name))
  return {
    ...event,
    msgData: {...msgData, variables},
    ...(zelko && {zelko: {graphql: {...zelko.graphql, variables: JSON.stringify(variables)}}}),
  }
}
