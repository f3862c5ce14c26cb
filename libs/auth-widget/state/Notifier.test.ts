/*
 * Checks the order in which handlers run, the merging of base and own parameters, and what a
 * failure stops. Each test makes a fresh notifier.
 */
import {Notifier} from './Notifier'

const create = () => new Notifier<{ping: {id?: number}}, {id: number; from: string}>()

test('handlers run one after the other, by priority and then by age, even if they are dropped meanwhile', async () => {
  const notifier = create()
  const heard: string[] = []
  notifier.setBaseParams({id: 0, from: 'base'})
  notifier.on('ping', ({id, from}) => heard.push(`last ${id} ${from}`), 0)
  notifier.on('ping', () => new Promise(resolve => setTimeout(resolve)).then(() => heard.push('slow')))
  notifier.on('ping', () => heard.push('quick'))

  // `notify` takes its list of handlers before the first wait, so the clearing on the next line
  // drops none of them.
  const notified = notifier.notify('ping', {id: 1})
  notifier.clearHandlers()
  await notified
  await notifier.notify('ping', {})

  // The payload's id 1 replaces the base's 0, and `from` stays. The second `ping` finds no
  // handlers and adds nothing.
  expect(heard).toEqual(['slow', 'quick', 'last 1 base'])
})

test('a handler that fails ends the notification', async () => {
  const notifier = create()
  const later = jest.fn()
  notifier.on('ping', () => Promise.reject(new Error('no')))
  notifier.on('ping', later)

  await expect(notifier.notify('ping', {})).rejects.toThrow('no')
  expect(later).not.toHaveBeenCalled()
})
