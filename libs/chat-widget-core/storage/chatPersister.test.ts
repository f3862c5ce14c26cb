import {createMessage} from '../records/factories'
import {createChatPersister} from './chatPersister'

test('changes made at once all stay, and a failed read writes nothing', async () => {
  const stored: Record<string, Record<string, unknown>> = {}
  const read = jest.fn(async (name: string) => stored[name] ?? {})
  const {inputText, failedMessages} = createChatPersister({
    read,
    write: async (name, record) => Object.assign(stored, {[name]: record}),
  })

  await Promise.all([
    inputText.set('a', 'один'),
    inputText.set('b', 'два'),
    inputText.set('a', ''),
    ...['1', '2', '1'].map((_id, index) => failedMessages.add('a', createMessage({_id, text: `${index}`}))),
  ])
  read.mockRejectedValueOnce(new Error('disk'))
  await expect(inputText.set('c', 'три')).rejects.toThrow('disk')

  expect(stored.inputText).toEqual({b: 'два'})
  expect(await failedMessages.get('a')).toMatchObject([{$key: '1', text: '2'}, {$key: '2'}])
})
