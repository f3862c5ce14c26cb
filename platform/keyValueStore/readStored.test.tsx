import {keyValueStore} from '.'
import {readStored} from './readStored'

test.each<[string, string, unknown, unknown]>([
  ['what was stored', '[1]', [], [1]],
  ['an empty text', '', [], []],
  ['a text that is no JSON', '{broken', 5, 5],
  ['a value of another kind', '{"0": 1}', [], []],
  ['nothing, where a record is usual', 'null', {shows: 0}, {shows: 0}],
  ['a record that lacks a newer field', '{"shows": 3}', {shows: 0, at: 0}, {shows: 3, at: 0}],
])('reading %s', async (_, text, usual, read) => {
  await keyValueStore.setItem('a', text)
  expect(await readStored('a', usual)).toEqual(read)
})
