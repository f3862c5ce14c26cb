/*
 * Runs one real stand for all tests and talks to it as the app does, over HTTP and sockets, while
 * `/__stand/` commands steer it. Before each test a reset renews the data, the rules and the
 * journal, and a new session is opened. Most checks read the journal or the domain data afterwards
 * to see what a request did.
 */
import {get} from 'node:http'
import {io} from 'socket.io-client'
import {SAMPLE_ACCOUNTS} from './accounts'
import type {JournalEntry} from './control/journal'
import {createOrderHistory} from './domains/board/createOrderHistory'
import {createMarketplace} from './marketplace'
import {type Stand, startStand} from './startStand'

const COUNT = 'query Count { keSearchBoardItemsCount(filter: {}, type: FILTER) { count } }'
const SEE = 'mutation See($ids: [ID!]!) { saveKeSearchViewedSnippet(snippetIds: $ids) }'

let stand: Stand
let token: string

beforeAll(async () => {
  // No port is given, so any free one is taken. The gateway folder acts as the app's folder, and a
  // test below fetches a file from it.
  stand = await startStand({appFolder: `${__dirname}/../gateway`})
})
beforeEach(async () => {
  await control('POST reset')
  // Only after the reset: it makes a new marketplace with new accounts, and a session opened
  // earlier would belong to the old one.
  token = stand.signIn('marina')
})
afterAll(() => stand.close())

/**
 * No content type is set by hand: `fetch` adds the boundary of a form itself, and a GraphQL body
 * that is not multipart is read as JSON.
 */
const post = (path: string, body: string | FormData) =>
  fetch(stand.url + path, {method: 'POST', headers: {authorization: `JWT ${token}`}, body})

const graphql = (query: string, variables?: object) =>
  post('/warp/v2/graphql', JSON.stringify({query, variables}))

function mobile(method: string, data = {}) {
  const form = new FormData()
  form.append('request', JSON.stringify({meta: {method}, data}))
  return post('/mobile/kedesk/v2/', form)
}

/**
 * Takes a command as "METHOD name". Without data no body is sent, which GET requires. The status
 * is checked here, so a failed command fails the test that gave it.
 */
async function control(command: string, data?: object) {
  const [method, name] = command.split(' ')
  const answer = await fetch(`${stand.url}/__stand/${name}`, {method, body: data && JSON.stringify(data)})
  expect(answer.status).toBe(200)
  return answer.json()
}

const journal = (): Promise<JournalEntry[]> => control('GET journal')
/**
 * Goes through `stand.use` on each call, because a reset replaces the world and a kept history
 * would be the old one.
 */
const seenOrders = () => [...stand.use(createOrderHistory).of(SAMPLE_ACCOUNTS.marina.id).seen]

function connect(withToken: string) {
  // Without reconnection a refused or dropped socket stays down and cannot disturb a later test.
  const socket = io(stand.url, {transports: ['websocket'], auth: {token: withToken}, reconnection: false})
  // Hears only what comes after the call, so ask for an event before causing it.
  const next = (event: string) => new Promise(resolve => socket.once(event, resolve))
  return {socket, next}
}

test('the journal tells every request since it was cleared, also one that nothing answers', async () => {
  await mobile('checkUpdates')
  await control('DELETE journal')
  await mobile('getProfile', {full: true})
  await graphql(COUNT, {undeclared: 1})
  await post('/warp/v2/misspelled', '{"a": 1}')

  // The lengths must match too, so this also shows that the control calls themselves leave no
  // entry.
  expect(await journal()).toMatchObject([
    {
      kind: 'mobile',
      name: 'getProfile',
      data: {full: true},
      status: 200,
      headers: {authorization: `JWT ${token}`},
    },
    {kind: 'graphql', name: 'Count', data: {undeclared: 1}, status: 200},
    {kind: 'http', name: '/warp/v2/misspelled', data: {a: 1}, status: 404},
  ])
})

test('a rule changes only the requests that it names, as often as it says', async () => {
  await control('POST rules', {name: 'getProfile', kind: 'graphql', status: 418})
  await control('POST rules', {name: 'getProfile', match: {full: true}, times: 2, status: 503})

  // The first and third calls use up the two times of the rule, the second does not match `full:
  // true`, and the fourth comes too late. The 418 never appears, since that rule is for GraphQL.
  for (const full of [true, false, true, true]) await mobile('getProfile', {full})

  expect((await journal()).map(({status}) => status)).toEqual([503, 200, 503, 200])
})

test('a rule replaces the answer until the rules are cleared', async () => {
  await control('POST rules', {name: 'Count', errors: [{message: 'Занято'}]})
  expect(await (await graphql(COUNT)).json()).toEqual({data: null, errors: [{message: 'Занято'}]})

  await control('DELETE rules')
  expect(await (await graphql(COUNT, {undeclared: 1})).json()).toEqual({
    data: {keSearchBoardItemsCount: {count: expect.any(Number)}},
  })
})

test.each([
  ['before', false],
  ['after', true],
])('a connection that breaks %s the work loses the answer; work done: %s', async (drop, isDone) => {
  await control('POST rules', {name: 'See', drop})

  // The break may surface in `fetch` or while the body is read, so both stand in one promise.
  await expect(graphql(SEE, {ids: ['7']}).then(answer => answer.text())).rejects.toThrow()
  expect(seenOrders().includes('7')).toBe(isDone)
})

test('a held answer waits for its release', async () => {
  await control('POST rules', {name: 'Count', hold: true})
  const answer = graphql(COUNT)
  // The request is sent without waiting, so the journal is polled until it has arrived. Otherwise
  // `getProfile` could be recorded first.
  while (!(await journal()).length);
  await mobile('getProfile')
  // An entry is written when a request arrives and has no status until it is answered. The held
  // one does not block the next.
  expect((await journal()).map(({status}) => status)).toEqual([undefined, 200])

  await control('POST release')
  expect((await answer).status).toBe(200)
})

test('a revoked session is refused at every door', async () => {
  await control('POST revoke', {accountId: SAMPLE_ACCOUNTS.marina.id})

  expect((await mobile('getProfile')).status).toBe(401)
  expect(await (await graphql(COUNT)).json()).toMatchObject({errors: [{message: 'Access denied'}]})
  expect(await connect(token).next('connect_error')).toMatchObject({message: 'Access denied'})
})

test('a reset forgets what was done', async () => {
  await graphql(SEE, {ids: ['7']})
  expect(seenOrders()).toContain('7')

  await control('POST reset')
  expect(seenOrders()).not.toContain('7')
})

test('a socket event reaches the account that it is for, or all, until the sockets are dropped', async () => {
  const [marina, andrey] = [connect(token), connect(stand.signIn('andrey'))]
  await Promise.all([marina.next('connect'), andrey.next('connect')])

  // Both listeners are set before the first event. Andrey's first note being the one for all
  // proves that he did not get Marina's.
  const firstHeard = Promise.all([marina.next('MSG_NOTE'), andrey.next('MSG_NOTE')])
  await control('POST emit', {event: 'MSG_NOTE', payload: 'ей', accountId: SAMPLE_ACCOUNTS.marina.id})
  await control('POST emit', {event: 'MSG_NOTE', payload: 'всем'})
  expect(await firstHeard).toEqual(['ей', 'всем'])

  const dropped = Promise.all([marina.next('disconnect'), andrey.next('disconnect')])
  await control('DELETE sockets')
  await dropped
})

test('a page of another origin may send the session and the headers of the app', async () => {
  const origin = 'http://localhost:8081'
  const {headers} = await fetch(`${stand.url}/warp/v2/graphql`, {method: 'OPTIONS', headers: {origin}})

  expect(headers.get('access-control-allow-origin')).toBe(origin)
  expect(headers.get('access-control-allow-credentials')).toBe('true')
  expect(headers.get('access-control-allow-headers')).toMatch(/authorization.*x-warp-ui-app/)
})

test('no address leads out of the folder of the app', async () => {
  expect((await fetch(`${stand.url}/codegen/signatures.json`)).status).toBe(200)
  // The slash is escaped because `fetch` would resolve a plain `../` before sending. The stand
  // decodes it to `/../package.json`, normalizes that to `/package.json` and looks only inside the
  // folder.
  expect((await fetch(`${stand.url}/..%2fpackage.json`)).status).toBe(404)
})

// What counts is whether origin and host agree: both are `localhost:1` in the second case, while
// in the fourth the host is the stand's real address.
test.each([
  ['a test', {}, 200],
  ['its own page', {origin: 'http://localhost:1', host: 'localhost:1'}, 200],
  ['a page elsewhere', {origin: 'https://evil.test'}, 403],
  ['a page on another port', {origin: 'http://localhost:1'}, 403],
  ['a script tag of a page elsewhere', {'sec-fetch-site': 'cross-site'}, 403],
  ['a page whose name leads to this machine', {host: 'evil.test:8080'}, 403],
])('the journal, asked for by %s', async (_, headers, status) => {
  // `get` from node:http sends these headers as given, host included. `resume` discards the body
  // so that the response can end.
  const answered = await new Promise(resolve =>
    get(`${stand.url}/__stand/journal`, {headers}, answer => resolve(answer.resume().statusCode)),
  )
  expect(answered).toBe(status)
})

test('it refuses to start when two domains answer one name', () => {
  const domain = () => ({mobile: {onAppInactive: () => ({})}})
  // Thrown while the marketplace is being made, before any server exists. The message names the
  // kind and the operation.
  expect(() => createMarketplace([domain, domain], () => {})).toThrow('mobile onAppInactive')
})
