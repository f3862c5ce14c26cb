/*
 * Checks that drafts outlive a failing store and a repeated sign-in, but not a change of account.
 * Single platform calls are made to fail, and then the persister's answer or the raw stored text
 * is compared.
 */
import {files} from '~/platform/files'
import {keyValueStore} from '~/platform/keyValueStore'
import {chatPersister, handChatsOverTo} from './chatPersister'

/**
 * Written out, since the tests look at the stored text itself: another prefix in chatPersister
 * must fail here.
 */
const KEY = 'chat-widget-rn-inputText'

test('a failed read erases no draft', async () => {
  await chatPersister.inputText.set('1', 'Добрый день')
  // Fails once only, so that the last line can read the real store.
  jest.spyOn(keyValueStore, 'getItem').mockRejectedValueOnce(new Error('The store is busy'))
  await expect(chatPersister.inputText.set('2', 'Буду в пять')).rejects.toThrow('busy')
  expect(await keyValueStore.getItem(KEY)).toBe('{"1":"Добрый день"}')
})

// '{broken' can't be parsed, while 'null' parses well and yields no map, so catching parse errors
// alone wouldn't do.
test.each(['', '{broken', 'null'])(
  'the stored text "%s" counts as no drafts, and is replaced',
  async stored => {
    await keyValueStore.setItem(KEY, stored)
    await chatPersister.inputText.set('2', 'Буду в пять')
    expect(await keyValueStore.getItem(KEY)).toBe('{"2":"Буду в пять"}')
  },
)

test('what a full phone refuses lasts as long as the app runs, and is written once there is room', async () => {
  const setItem = jest.spyOn(keyValueStore, 'setItem').mockRejectedValue(new Error('The store is full'))
  await expect(chatPersister.inputText.set('1', 'Добрый день')).rejects.toThrow('full')
  expect(await chatPersister.inputText.get('1')).toBe('Добрый день')

  setItem.mockRestore()
  await chatPersister.inputText.set('1', 'Добрый день')
  expect(await keyValueStore.getItem(KEY)).toContain('"1":"Добрый день"')
})

test('a draft waits for its writer to sign in again, and goes when somebody else does', async () => {
  jest.spyOn(files, 'deleteDocuments').mockRejectedValueOnce(new Error('A document is in use'))
  await handChatsOverTo('1001')
  await chatPersister.inputText.set('1', 'Добрый день')
  await handChatsOverTo('1001')
  expect(await chatPersister.inputText.get('1')).toBe('Добрый день')
  // The new owner is noted before the documents are deleted, so this rejection leaves '1002' as
  // the owner, and the next call for it removes nothing.
  await expect(handChatsOverTo('1002')).rejects.toThrow('in use')
  expect(await chatPersister.inputText.get('1')).toBe('')

  await chatPersister.inputText.set('1', 'Буду в пять')
  await handChatsOverTo('1002')
  expect(await chatPersister.inputText.get('1')).toBe('Буду в пять')
})
