import {fork} from 'node:child_process'
import {once} from 'node:events'
import {inspect} from 'node:util'
import {configure, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {AppRegistry} from 'react-native'
import {GAME_PROOF} from '../stand/domains/game/proof'
import {PUSH_SENDER_SALT} from '../stand/domains/pushSender/signature'

interface StandState {
  url: string
  journal: {kind: string; name: string; status?: number; errors?: unknown}[]
  /** What has happened to Marina's money. */
  ledger: {kind: string; money: number}[]
}

// A module is translated when the app first needs it, which takes long with a cold cache.
configure({asyncUtilTimeout: 90_000})

/** Of the toolkit and of React. */
const complaints: string[] = []
/** The sample data cause some of these on purpose, so only a screen that fails to load or to draw is a fault. */
const loggedErrors: string[] = []

/** Starts a marketplace, and the app against it by its real entry. Both end with Jest's process. */
export async function launch() {
  jest.spyOn(console, 'log').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  jest
    .spyOn(console, 'error')
    .mockImplementation((...words) => complaints.push(`console.error: ${words.join(' ').slice(0, 600)}`))

  const child = fork('phone-tests/standProcess.ts', {execArgv: ['--import', 'tsx']})
  async function stand(): Promise<StandState> {
    child.send('state')
    const [state] = await once(child, 'message')
    return state
  }

  process.env.EXPO_PUBLIC_API_ORIGIN = (await stand()).url
  process.env.EXPO_PUBLIC_PUSH_SENDER_SALT = PUSH_SENDER_SALT
  process.env.EXPO_PUBLIC_GAME_PROOF = GAME_PROOF
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  require('../app/index')
  jest
    .spyOn(require('@vandro/ke-logger').logger, 'error')
    .mockImplementation((...record) =>
      loggedErrors.push(inspect(record, {depth: 4, breakLength: Infinity}).slice(0, 600)),
    )
  const Root = register.mock.calls.findLast(([name]) => name === 'main')?.[1]()
  if (!Root) throw new Error('The entry has registered no app')
  render(<Root />)
  // The app lives on real time and a real network.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false})

  return {
    stand,
    expectAnswered: (name: string) =>
      waitFor(async () =>
        expect((await stand()).journal).toContainEqual(expect.objectContaining({name, status: 200})),
      ),
    /** Until the app asks for nothing more and has every answer. */
    async rest() {
      let asked = -1
      await waitFor(
        async () => {
          const {journal} = await stand()
          const before = asked
          asked = journal.length
          expect(asked).toBe(before)
        },
        {interval: 250},
      )
    },
    /** Whatever has gone wrong so far that a browser would have let pass. */
    async faults() {
      const refused = (await stand()).journal.filter(({status = 0}) => status >= 400)
      return [
        ...refused.map(({name, status}) => `${name} was refused with ${status}`),
        ...complaints,
        ...loggedErrors.filter(text => /Failed to (load a part|draw)|render error/.test(text)),
        ...rawTexts(screen.toJSON()),
      ]
    },
  }
}

export type Phone = Awaited<ReturnType<typeof launch>>

type Drawn = ReturnType<typeof screen.toJSON> | string

/** Strings that stand outside a text view, hidden screens included. A phone doesn't draw them. */
function rawTexts(node: Drawn | Drawn[], isInText = false, path = ''): string[] {
  if (!node) return []
  if (Array.isArray(node)) return node.flatMap(child => rawTexts(child, isInText, path))
  if (typeof node === 'string')
    return isInText ? [] : [`"${node}" stands outside a text in ${path.slice(-80)}`]
  return rawTexts(node.children, /Text/.test(node.type), `${path}/${node.props.testID ?? node.type}`)
}

const last = <T,>(found: T[]) => found.at(-1) as T

export const byId = (testID: string | RegExp) => () => last(screen.getAllByTestId(testID))
export const byText = (text: string | RegExp) => () => last(screen.getAllByText(text))

type Finder = ReturnType<typeof byId>

/** A failure tells the last words of the screens: their whole tree is too long to read. */
export const see = <Found,>(find: () => Found) =>
  waitFor(find, {
    onTimeout(error) {
      const texts = screen
        .queryAllByText(/./)
        .flatMap(({children}) => children.filter(child => typeof child === 'string'))
      return new Error(
        [
          error.message.slice(0, 200),
          `On the screen: ${texts.slice(-40).join(' | ')}`,
          ...complaints,
          ...loggedErrors,
        ].join('\n'),
      )
    },
  })

export async function tap(find: Finder) {
  await see(() => expect(find()).toBeEnabled())
  fireEvent.press(find())
}

export const type = async (find: Finder, text: string) => fireEvent.changeText(await see(find), text)

/** Loaded on use, so that the app's entry is the first to run. */
const navigation = () => require('@vandro/rke-navigation/rkeNavigation').rkeNavigation

export const goTo = (name: string, params?: object) => navigation().goTo(name, params)

export const expectRoute = (name: string) =>
  waitFor(async () => expect((await navigation().getCurrentRoute())?.name).toBe(name))

export async function signIn() {
  await tap(byId('enter_button'))
  await type(byId('auth_phone_input'), '+79990000000')
  await tap(byId('auth_phone_get_sms_button'))
  await type(byId('auth_pin_input'), '1234')
  await see(byId(/^ORDER_SNIPPET_TEST_ID_\d+$/))
}
