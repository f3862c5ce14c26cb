/*
 * Replaces the methods of the shared `logger` with ones that note their calls, then checks which
 * level gets picked and what is passed on. The list of calls grows from test to test, so each
 * assertion looks at its last entry.
 */
import {chooseErrorLogLevel, DomainEnum, type LogData, logger} from '.'
import {loggerOf} from './levels'

const calls: [string, LogData, string][] = []
Object.assign(
  logger,
  loggerOf((_, name) => (data, message) => calls.push([name, data, message])),
)

const errorAt = (logLevel: string) => Object.assign(new Error('Нет связи'), {logLevel})
const serialized = {type: 'Error', message: 'Нет связи', stack_trace: expect.stringContaining('Нет связи')}

// An object inherits `toString`, so that case holds only while level names are compared with the
// logger's own keys; a plain `in` check would pick it as a level.
test.each([
  ['the error itself', errorAt('warn'), 'warn', serialized],
  ['under error', {error: errorAt('info')}, 'info', serialized],
  ['under err', {err: errorAt('warn')}, 'warn', serialized],
  ['the outer level first', {logLevel: 'fatal', error: errorAt('info')}, 'fatal', serialized],
  ['a level that is no method', errorAt('toString'), 'error', serialized],
  ['under another name', {failure: errorAt('warn')}, 'error', null],
  ['nothing at all', undefined, 'error', null],
])('finds the level and the error: %s', (_, errorData, level, error) => {
  chooseErrorLogLevel(errorData)
  expect(calls.at(-1)).toEqual([level, expect.objectContaining({error}), ''])
})

test('lifts the tags out of the details', () => {
  chooseErrorLogLevel({orderId: 5, tags: [DomainEnum.KE_ORDER]}, 'Order. load')
  expect(calls.at(-1)).toEqual([
    'error',
    {msgData: {orderId: 5}, tags: ['KE_ORDER'], error: null},
    'Order. load',
  ])
})
