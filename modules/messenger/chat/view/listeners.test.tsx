import {logger} from '@vandro/ke-logger'
import type {ChatEvent} from '~/libs/chat-widget-core'
import {loggerListener} from './loggerListener'
import {getErrorMessageByChatEvent} from './toastListeners'

const offline = {type: 'TypeError', message: 'Network request failed'}

afterEach(() => jest.restoreAllMocks())

test.each([
  ['ERROR', 0],
  ['FATAL', 1],
] as const)('a lost connection at the level %s is logged %d times', (level, times) => {
  const log = jest.spyOn(logger, 'error').mockReturnValue()
  loggerListener({type: 'SEND_MESSAGE_ERROR', level, error: offline})
  expect(log).toHaveBeenCalledTimes(times)
})

test('the log learns which chat was written to, and not what', () => {
  const log = jest.spyOn(logger, 'info').mockReturnValue()
  const variables = {chatId: '512', text: 'Мой адрес', author: {name: 'Марина'}}
  loggerListener({type: 'SEND_MESSAGE', level: 'INFO', msgData: {variables}})

  expect(JSON.stringify(log.mock.calls)).toContain('512')
  expect(JSON.stringify(log.mock.calls)).not.toMatch(/адрес|Марина/)
})

test.each<[Omit<ChatEvent, 'level'>, string | undefined]>([
  [
    {type: 'MESSAGE_ACTION_HANDLER_ERROR', msgData: {action: {type: 'call', phone: '+7999'}}},
    'Не удалось выполнить действие\n📞 +7999',
  ],
  [
    {type: 'MESSAGE_ACTION_HANDLER_ERROR', msgData: {action: {type: 'url', url: 'a.test'}}, error: offline},
    'Не удалось выполнить действие\n🌐 a.test',
  ],
  [
    {type: 'MESSAGE_LINK_HANDLER_ERROR', error: {...offline, message: 'Не удалось открыть ссылку'}},
    'Не удалось открыть ссылку',
  ],
  [
    {type: 'MESSAGE_ACTION_UNMATCHED', msgData: {actionId: '7'}},
    'Не удалось выполнить действие\nНет соответствующего action для 7',
  ],
  [{type: 'CALL_MESSAGE_ACTION_ERROR', msgData: {action: {type: 'api'}}}, 'Не удалось выполнить действие'],
  [{type: 'CALL_MESSAGE_ACTION_ERROR', msgData: {action: {type: 'call', phone: '+7999'}}}, undefined],
  [{type: 'SHOWN_MESSAGE_ERROR', error: offline}, undefined],
])('%j is told as %j', (event, text) => {
  expect(getErrorMessageByChatEvent({...event, level: 'ERROR'})).toBe(text)
})
