/*
 * Checks the line that `documentPlugin` writes for one operation: its exported names, its key, and
 * the marker and fragments of the text it sends. Each test passes a short operation to `generate`,
 * which runs the plugin and takes the resulting line apart with a regular expression.
 */
import {buildSchema, parse} from 'graphql'
import {type DocumentPluginConfig, documentPlugin, fragmentsByName} from './documentPlugin'

/**
 * The plugin doesn't read its schema, so the operations below need not fit this one.
 */
const schema = buildSchema('type Query {id: ID}')
const OTHER_FILE = parse(`
  fragment Card on Order { id ...Price }
  fragment Price on Order { price }
  fragment Unused on Order { title }
`)

/** What the generated line of one operation exports, and the text that it sends. */
async function generate(operation: string, signatures: DocumentPluginConfig['signatures'] = {}) {
  const document = parse(operation)
  // The operation's own fragments are collected with those of the other file, so a name that both
  // define is refused here.
  const fragments = fragmentsByName([document, OTHER_FILE])
  const output = await documentPlugin(schema, [{document}], {fragments, signatures})
  const line = typeof output === 'string' ? output : output.content
  // A line of another shape leaves `text` empty, and `JSON.parse` then throws, so the test fails
  // instead of comparing nothing.
  const [, names, key, text = ''] = /^export const \[(.*?)\] = .*?'(.*?)', (".*")\)$/.exec(line) ?? []
  // Fields are printed indented and a closing brace is no word character, so only the opening line
  // of each definition remains.
  const [marker, ...lines] = String(JSON.parse(text)).split('\n')
  return {names, key, marker, definitions: lines.filter(line => /^\w/.test(line))}
}

test.each([
  ['query Order { id }', 'OrderDocument, useOrderQuery, useInfiniteOrderQuery'],
  ['mutation Refuse { id }', 'RefuseDocument, useRefuseMutation'],
  ['subscription Chats { id }', 'ChatsDocument, subscribeChatsSubscription'],
])('"%s" exports %s', async (operation, names) => {
  expect((await generate(operation)).names).toBe(names)
})

test('the key of a subscription names its text, so that two builds of it are never shared', async () => {
  const {key} = await generate('subscription Chats { id }')

  expect(key).toMatch(/^subscribeChatsSubscription__[0-9a-f]{40}$/)
  expect((await generate('subscription Chats { id title }')).key).not.toBe(key)
})

test('a document carries each fragment that it reaches once, also from another file', async () => {
  // `Price` is reached twice, directly and through `Card`, yet is expected once. `Unused` is never
  // spread and stays out.
  const {definitions} = await generate('query Order { ...Card similar { ...Card ...Price } }')

  expect(definitions).toEqual(['query Order {', 'fragment Card on Order {', 'fragment Price on Order {'])
})

test('the marker follows the fields and not their layout, unless the gateway knows other values', async () => {
  const {marker} = await generate('query Order { id }')

  expect(marker).toMatch(/^#zlkrtkn:rke:[0-9a-f]{40}:[0-9a-f]{40}$/)
  // The text is printed from the parsed document before it is hashed, which evens out blank lines
  // and indents.
  expect((await generate('query Order {\n\n  id\n}')).marker).toBe(marker)
  expect((await generate('query Order { id title }')).marker).not.toBe(marker)
  expect((await generate('query Order { id }', {Order: {hash: 'a', devHash: 'b'}})).marker).toBe(
    '#zlkrtkn:rke:a:b',
  )
})

test.each([
  ['query Order { ...Missing }', 'unknown fragment: Missing'],
  ['query Order { ...Price } fragment Price on Order { id }', 'Two fragments are named Price'],
  ['{ id }', 'needs a name'],
])('"%s" is refused', async (operation, reason) => {
  // `generate` is async, so even an error thrown before its first `await` arrives as a rejection.
  await expect(generate(operation)).rejects.toThrow(reason)
})
