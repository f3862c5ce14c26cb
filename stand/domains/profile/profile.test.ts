/*
 * Tests the gateway's "me" through a real query, with a fresh world and only the profile domain in
 * the gateway.
 */
import {createAccounts, SAMPLE_ACCOUNTS} from '../../accounts'
import type {Anyone} from '../../contract'
import {createGateway} from '../../transports/graphql'
import {createWorld} from '../../world'
import {createMe} from './createMe'
import {domain} from './index'

const ME = '{me {... on ProfileUser {_id profile {type widgetHash}}}}'

function setUp() {
  const world = createWorld(() => {})
  const gateway = createGateway([domain(world)])
  // The caller is signed out unless a test overrides the account or the token.
  const askMe = async (caller: Partial<Anyone>) => {
    const {data, errors} = await gateway(ME, {}, {account: null, token: null, headers: {}, ...caller})
    return {data, errors}
  }
  return {world, askMe}
}

it('tells "nobody is signed in" from a session that has ended', async () => {
  const {world, askMe} = setUp()
  // The two cases differ in the token: "me" gives null without one, but an error when a token
  // comes without an account.
  const ended = world.use(createAccounts).whoSends({authorization: 'JWT ended'})
  expect(await askMe({})).toEqual({data: {me: null}})
  expect(await askMe(ended)).toMatchObject({errors: [{message: 'Access denied'}]})
})

it("answers a field of another domain for the caller's own profile", async () => {
  const {world, askMe} = setUp()
  // Added after the gateway was built, which works because "me" gathers its fields on each answer.
  // The profile head has a widgetHash too, and the added field must win over it.
  world.use(createMe).addProfileFields({widgetHash: (_arguments, {account}) => `of ${account.name}`})
  const {marina, registering} = SAMPLE_ACCOUNTS
  expect(await askMe({account: marina})).toMatchObject({
    data: {me: {_id: marina.id, profile: {type: 'SPECIALIST', widgetHash: 'of Марина Соколова'}}},
  })
  expect(await askMe({account: registering})).toMatchObject({
    data: {me: {_id: registering.id, profile: {type: 'REGISTRATION', widgetHash: 'of Ольга Белова'}}},
  })
})
