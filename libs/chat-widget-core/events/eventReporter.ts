import {isGqlError} from '@vandro/network/gql/gqlErrors'
import {fieldOfError} from '@vandro/network/networkErrors'
import {networkLogger} from '@vandro/network/networkLogger'
import {useLayoutEffect} from 'react'
import {
  type ChatEvent,
  type ChatEventLevel,
  type ChatEventListener,
  convertEventToLog,
  type SerializedError,
} from './chatEvents'

export type EventFields = Omit<ChatEvent, 'level'>

/**
 * The gateway's errors come as a list of plain records, which give null: their words may quote what people have written,
 * and stay out of the log.
 */
export function serializeError(value: unknown): SerializedError | null {
  const originals = isGqlError(value) && fieldOfError(value, '$original')
  if (Array.isArray(originals) && originals.length) return serializeError(originals[0])
  if (value instanceof Error)
    return {type: value.name, stack_trace: String(value.stack), message: value.message}
  const inner = fieldOfError(value, 'error')
  return inner instanceof Error ? serializeError(inner) : null
}

const listeners = new Set<ChatEventListener>()

function report(event: ChatEvent) {
  // A listener that logs or copies the whole event then leaves the payload out.
  if ('data' in event) Object.defineProperty(event, 'data', {enumerable: false})
  for (const listener of [...listeners]) {
    try {
      listener(event)
    } catch (error) {
      // The step that reports must go on: a delivered message would otherwise count as failed.
      networkLogger.error(
        {msgData: {error, event: event.type}, tags: ['CHAT']},
        'A listener of a chat event failed',
      )
    }
  }
}

/** The engine writes no log of its own: it tells everything here, and the host's listeners decide. */
export const eventReporter = {
  addListeners(added: ChatEventListener[]) {
    for (const listener of added) listeners.add(listener)
  },
  removeListeners(removed: ChatEventListener[]) {
    for (const listener of removed) listeners.delete(listener)
  },
  reset: () => listeners.clear(),
  report,
  debug: (event: EventFields) => report({...event, level: 'DEBUG'}),
  info: (event: EventFields) => report({...event, level: 'INFO'}),
  error: (event: EventFields, cause?: unknown) =>
    report({error: serializeError(cause), ...event, level: 'ERROR'}),
  fatal: (event: EventFields, cause?: unknown) =>
    report({error: serializeError(cause), ...event, level: 'FATAL'}),
}

/** Adds a host's listeners while its component lives. Gives `report`, for events of the host's own. */
export function useEventListener(given?: ChatEventListener | ChatEventListener[]) {
  useLayoutEffect(() => {
    const added = [given ?? []].flat()
    eventReporter.addListeners(added)
    return () => eventReporter.removeListeners(added)
  }, [given])
  return report
}

const CONSOLE_STYLES: Record<ChatEventLevel, string> = {
  DEBUG: 'color: #999; font-weight: 700;',
  INFO: 'font-weight: 700;',
  ERROR: 'color: red; font-weight: 700;',
  FATAL: 'color: #FFF; background: darkred; font-weight: 700;',
}

/** A listener for development, which prints to the console. No screen reaches it. */
export const createDebugLogger =
  (shownLevel?: ChatEventLevel): ChatEventListener =>
  event => {
    const {type, level} = event
    if (level === 'DEBUG' && shownLevel !== 'DEBUG') return
    const {event: _, msgData, ...rest} = convertEventToLog(event)
    const channel = level === 'ERROR' || level === 'FATAL' ? 'warn' : 'log'
    // biome-ignore lint/suspicious/noConsole: printing is what it is for.
    console[channel](`%c[CHAT] ${level.padEnd(5)}`, CONSOLE_STYLES[level], type, msgData, rest)
  }
