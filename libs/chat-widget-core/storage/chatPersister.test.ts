/*
 * Runs the persister over a plain object in place of the device's storage, to check that changes
 * take turns and that unreadable entries are dropped.
 */
import {createMessage} from '../records/factories'
import {createChatPersister} from './chatPersister'

test('changes made at once all stay, and a failed read writes nothing', async () => {
  const stored: Record<string, Record<string, unknown>> = {}
  const read = jest.fn(async (name: string) => stored[name] ?? {})
  const {inputText, failedMessages} = createChatPersister({
    read,
    write: async (name, record) => Object.assign(stored, {[name]: record}),
  })

  // Nothing is awaited in between: without turns, each change would start from the same old record
  // and the last write would win.
  await Promise.all([
    inputText.set('a', 'один'),
    inputText.set('b', 'два'),
    inputText.set('a', ''),
    ...['1', '2', '1'].map((_id, index) => failedMessages.add('a', createMessage({_id, text: `${index}`}))),
  ])
  // Only the next read fails. The later get still answers, so a failure doesn't block the queue.
  read.mockRejectedValueOnce(new Error('disk'))
  await expect(inputText.set('c', 'три')).rejects.toThrow('disk')

  expect(stored.inputText).toEqual({b: 'два'})
  // The second message with key 1 replaced the first in its place, so the order stays.
  expect(await failedMessages.get('a')).toMatchObject([{$key: '1', text: '2'}, {$key: '2'}])
})

test('what an older version has stored otherwise is left out, and the rest stays', async () => {
  const good = createMessage({_id: '1', $state: 'error'})
  const stored: Record<string, Record<string, unknown>> = {
    inputText: {a: {text: 'один'}, b: 'два'},
    failedMessages: {a: [null, {$key: '2', text: 'без автора'}, good], b: 'три'},
  }
  const {inputText, failedMessages} = createChatPersister({
    read: async name => stored[name] ?? {},
    write: async (name, record) => Object.assign(stored, {[name]: record}),
  })

  expect(await Promise.all(['a', 'b'].map(inputText.get))).toEqual(['', 'два'])
  expect(await failedMessages.get('a')).toMatchObject([{$key: '1', $state: 'error'}])
  await failedMessages.add('b', good)
  // The stored text was no list, so adding started a new one.
  expect(await failedMessages.get('b')).toHaveLength(1)
})
