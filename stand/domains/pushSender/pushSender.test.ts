/*
 * Checks the two gates of the push domain: the signature of a mutation, sent through a real
 * GraphQL gateway, and the shape of an event package, given straight to acceptEvents.
 */
import {createHash} from 'node:crypto'
import {createGateway} from '../../transports/graphql'
import {createWorld} from '../../world'
import {acceptEvents} from './acceptEvents'
import {domain} from './index'
import {PUSH_SENDER_SALT} from './signature'

const ADD_TAG =
  'mutation ($uuid: String!, $hash: String!) {mkeAddTag(uuid: $uuid, hash: $hash, name: "AppStart") {result}}'
const md5 = (text: string) => createHash('md5').update(text).digest('hex')

it.each([
  ['the id and the salt', 'device-1', md5(`device-1${PUSH_SENDER_SALT}`), true],
  ['the salt alone, without an id', '', md5(PUSH_SENDER_SALT), true],
  ['the id alone', 'device-1', md5('device-1'), false],
  ["another device's id", 'device-1', md5(`device-2${PUSH_SENDER_SALT}`), false],
])('needs no session for a tag, but its right signature: %s', async (_signed, uuid, hash, isTaken) => {
  // The caller has neither account nor token, so the signature alone decides. A wrong one makes
  // ifSigned throw, which shows as null data and exactly one error.
  const gateway = createGateway([domain(createWorld(() => {}))])
  const {data, errors} = await gateway(ADD_TAG, {uuid, hash}, {account: null, token: null, headers: {}})
  expect(data).toEqual({mkeAddTag: isTaken ? {result: true} : null})
  expect(errors?.length ?? 0).toBe(isTaken ? 0 : 1)
})

// An accepted package has no status in its answer, hence undefined. The second lacks hsh, and the
// third breaks off before its JSON ends.
it.each([
  ['[{"ts": 1700000000, "hsh": "abc", "type": "read"}]', undefined],
  ['[{"ts": 1700000000, "type": "read"}]', 400],
  ['{"ts": 1700000000', 400],
])('answers the event package %s', async (packageData, status) => {
  const form = new FormData()
  form.append('packageData', packageData)
  form.append('packageSentTime', '1700000001')
  const request = new Request('http://stand', {method: 'POST', body: form})
  // The boundary between form fields is made with the body, so the header must come from the same
  // request.
  const headers = {'content-type': request.headers.get('content-type') ?? ''}
  const answer = await acceptEvents({body: Buffer.from(await request.arrayBuffer()), headers})
  expect(answer.status).toBe(status)
})
