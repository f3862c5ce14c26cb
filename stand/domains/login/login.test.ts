/*
 * Signs in over HTTP against a running stand, the way the app and the person would. Small
 * functions called moves each perform one action and resolve to a short text for what came back. A
 * table lists roads, each a phone number with its moves and their expected texts, and one
 * parametrized test walks them all. The separate tests cover repeated requests, login addresses
 * that work once, and revoked sessions.
 */
import {type Stand, startStand} from '../../startStand'
import {ask, SignIn} from './testing/SignIn'

/**
 * One stand serves the whole file. It is reset before each test, because several tests use the
 * same number and some of them rename accounts or end sessions.
 */
let stand: Stand
beforeAll(async () => {
  stand = await startStand({appFolder: __dirname})
})
beforeEach(() => stand.reset())
afterAll(() => stand.close())

const ME = 'query {answer: me {name ... on ProfileUser {profile {type activStatus banType}}}}'

/**
 * The text is a step's name, an error code with its field, "session", or "nothing" when the login
 * stayed where it was.
 */
type Move = (signIn: SignIn) => Promise<string>

/**
 * Takes its arguments first and the sign-in later, so that the table can list moves before any
 * sign-in exists.
 */
const start =
  (type?: string, headers?: Record<string, string>): Move =>
  signIn =>
    signIn.start(type, headers)
const submit =
  (answer?: object): Move =>
  signIn =>
    signIn.use('submitStep', answer)
const pin = (pincode: string) => submit({AuthStrategyStepValidatePin: {pincode}})
/**
 * The last name is fixed, so only `name` and, for an organization, `shortname` can be found
 * missing.
 */
const person = (name: string, implementerType = 'PHYSICAL', shortname = '') =>
  submit({authStrategyImplementerStepFillUserInfo: {name, lastname: 'Белова', implementerType, shortname}})
/**
 * Gives "nothing" until a decision is recorded for the current step.
 */
const poll: Move = signIn => signIn.use('waitForStepSubmit')
const back: Move = signIn => signIn.use('goBack')

/** The person answers on the operator's page, and the app hears of it with its next poll. */
const operator =
  (decision: string): Move =>
  async signIn => {
    const page = `${stand.url}/operator?phone=${signIn.phone}`
    // Sends the same field as the page's buttons. The reply is not read, because the outcome shows
    // in the poll that follows.
    await fetch(page, {method: 'POST', body: new URLSearchParams({decision})})
    return poll(signIn)
  }
const operatorCode =
  (code: string): Move =>
  async signIn => {
    // The query names no phone, so the code goes to the newest login that waits at mobileIdPin. A
    // wrong code records no decision, and the poll then gives "nothing".
    await ask(
      stand.url,
      'query ($code: String!) {answer: validateMobileIdSmsPinCode(code: $code) {result}}',
      {code},
    )
    return poll(signIn)
  }

interface Road {
  road: string
  phone: string
  moves: [Move, string][]
  /** Whose session it is in the end; nobody's when absent. */
  me?: object
}

/**
 * The last two digits choose the road: 03 starts with a message on the SIM card, 12 with a logout
 * at the operator, and 00 or 67 take the plain one. Endings 01, 07 and 08 are plain too; what sets
 * them apart is the state of their accounts. The suspended one reaches a session although its
 * profile is still in registration, since it is not asked for a name.
 */
const ROADS: Road[] = [
  {
    road: 'plain, with a slip and a second code',
    phone: '79990000000',
    moves: [
      [start(), 'ValidatePincode'],
      [pin('4321'), 'BAD_PINCODE pincode'],
      [signIn => signIn.use('restartStep'), 'ValidatePincode'],
      [pin('1234'), 'session'],
    ],
    me: {name: 'Марина Соколова'},
  },
  {
    road: 'an unfinished registration',
    phone: '79990000001',
    moves: [
      [start(), 'ValidatePincode'],
      [pin('1234'), 'ImplementerFillUserInfoStep'],
      [person(' '), 'EMPTY_FIELD name'],
      [person('Оля'), 'session'],
    ],
    me: {name: 'Оля Белова', profile: {type: 'REGISTRATION'}},
  },
  {
    road: 'a number that nobody has signed up with',
    phone: '8 (916) 123-45-67',
    moves: [
      [start(), 'ValidatePincode'],
      [pin('1234'), 'ImplementerFillUserInfoStep'],
      [person('Анна', 'ORGANIZATION'), 'EMPTY_FIELD shortname'],
      [person('Анна', 'ORGANIZATION', 'Чистый дом'), 'session'],
    ],
    me: {name: 'Чистый дом', profile: {type: 'REGISTRATION'}},
  },
  {
    road: 'a captcha',
    phone: '79990000002',
    moves: [
      [start(), 'CAPTCHA_REQUIRED'],
      [start('phone', {'g-recaptcha-response': 'solved'}), 'ValidatePincode'],
      [pin('1234'), 'session'],
    ],
    me: {name: 'Полина Зайцева'},
  },
  {
    road: 'a message on the SIM card, confirmed',
    phone: '79990000003',
    moves: [
      [start(), 'ValidateMobileId'],
      [poll, 'nothing'],
      [operator('confirm'), 'session'],
    ],
    me: {name: 'Максим Орлов'},
  },
  {
    road: 'a message on the SIM card, refused and skipped',
    phone: '79990000003',
    moves: [
      [start(), 'ValidateMobileId'],
      [operator('refuse'), 'ValidatePincode'],
      [back, 'ValidateMobileId'],
      [poll, 'nothing'],
      [submit({AuthStrategyStepValidateMobileId: {action: 'skip'}}), 'ValidatePincode'],
      [pin('1234'), 'session'],
    ],
    me: {name: 'Максим Орлов'},
  },
  {
    road: 'the operator, refused and confirmed',
    phone: '79990000004',
    moves: [
      [start('mtsId'), 'LoginMtsId'],
      [operator('refuse'), 'FAILED_MTS_ID_LOGIN'],
      [start('mtsId'), 'LoginMtsId'],
      [operator('confirm'), 'session'],
    ],
    me: {name: 'Ирина Власова'},
  },
  {
    road: 'the operator, after somebody else has left',
    phone: '79990000012',
    moves: [
      [start('mtsId'), 'LogoutMtsId'],
      [operator('confirm'), 'LoginMtsId'],
      [poll, 'nothing'],
      [operator('confirm'), 'ImplementerFillUserInfoStep'],
    ],
  },
  {
    road: "the operator's own code",
    phone: '79990000010',
    moves: [
      [start(), 'ValidatePinMobileId'],
      [operatorCode('4321'), 'nothing'],
      [operatorCode('1234'), 'ImplementerFillUserInfoStep'],
    ],
  },
  {
    road: 'a message that nobody answers in time',
    phone: '79990000011',
    moves: [
      [start(), 'MobileIdNotification'],
      [submit(), 'ValidatePincode'],
    ],
  },
  {
    road: 'an error that support can solve',
    phone: '79990000005',
    moves: [[start(), 'CHECK_FAILED, support']],
  },
  {road: 'a plain error', phone: '79990000006', moves: [[start(), 'PHONE_REFUSED']]},
  {
    road: 'a deleted profile',
    phone: '79990000007',
    moves: [
      [start(), 'ValidatePincode'],
      [pin('1234'), 'session'],
    ],
    me: {profile: {activStatus: 'PROFILE_INACTIVE_AUTO', banType: 'OPERATIONAL_BAN'}},
  },
  {
    road: 'a suspended profile that was never finished',
    phone: '79990000008',
    moves: [
      [start(), 'ValidatePincode'],
      [pin('1234'), 'session'],
    ],
    me: {name: 'Игорь Лапин', profile: {type: 'REGISTRATION'}},
  },
]

test.each(ROADS)('$road', async ({phone, moves, me}) => {
  const signIn = new SignIn(stand.url, phone)
  // Moves run strictly one after another, as each needs the descriptors that the previous answer
  // brought.
  for (const [move, outcome] of moves) expect(await move(signIn)).toBe(outcome)
  // Roads that end in a refusal or halfway through have no login address to open.
  if (!me) return

  const {token} = await (await fetch(signIn.loginUrl)).json()
  // toMatchObject compares only the listed fields, so a road names just those that matter to it.
  expect(await ask(stand.url, ME, {}, {Authorization: `JWT ${token}`})).toMatchObject(me)
})

test('a descriptor takes no second code', async () => {
  const signIn = new SignIn(stand.url, '79990000000')
  await signIn.start()
  const first = signIn.strategy
  await pin('4321')(signIn)

  // Goes back to the descriptor already spent on the wrong code. The request differs from the
  // recorded one, so it is no repeat, and no running login has that descriptor any more.
  signIn.strategy = first
  expect(await pin('1234')(signIn)).toBe('nothing')
})

test('the right code can be sent again after a lost answer', async () => {
  const signIn = new SignIn(stand.url, '79990000000')
  await signIn.start()
  const first = signIn.strategy
  await pin('1234')(signIn)

  // Uses up the first address. The repeated request has to bring a fresh one, which is why the
  // last fetch expects 200 and not 403.
  await fetch(signIn.loginUrl)
  signIn.strategy = first
  expect(await pin('1234')(signIn)).toBe('session')
  expect((await fetch(signIn.loginUrl)).status).toBe(200)
})

test('a login gives one session, and the check tells when it has ended', async () => {
  const signIn = new SignIn(stand.url, '79990000000')
  await signIn.start()
  await pin('1234')(signIn)
  const {token} = await (await fetch(signIn.loginUrl)).json()
  // Asks anew on each call with the same token, so the status can be compared before and after the
  // revocation.
  const check = async () => {
    const headers = {Authorization: `JWT ${token}`}
    return (await fetch(`${stand.url}/warp/v2/auth/token/check?dt=1`, {headers})).status
  }

  // The address was opened above to get the token, so a second visit is refused. The session it
  // gave goes on, as the next check shows.
  expect((await fetch(signIn.loginUrl)).status).toBe(403)
  expect(await check()).toBe(200)
  await fetch(`${stand.url}/__stand/revoke`, {method: 'POST', body: JSON.stringify({accountId: '1001'})})
  expect(await check()).toBe(403)
})
