import {fork} from 'node:child_process'
import {once} from 'node:events'
import {configure, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {AppRegistry} from 'react-native'
import {PUSH_SENDER_SALT} from '../stand/domains/pushSender/signature'

interface StandState {
  url: string
  journal: {kind: string; name: string; status?: number; errors?: unknown}[]
  /** What has happened to Marina's money. */
  ledger: {kind: string; money: number}[]
}

// A module is translated when the app first needs it, which takes long with a cold cache.
configure({asyncUtilTimeout: 90_000})

/** Starts a marketplace, and the app against it by its real entry. Both end with Jest's process. */
export async function launch() {
  jest.spyOn(console, 'log').mockImplementation()
  jest.spyOn(console, 'warn').mockImplementation()
  const complaints = jest.spyOn(console, 'error').mockImplementation()

  const child = fork('phone-tests/standProcess.ts', {execArgv: ['--import', 'tsx']})
  async function stand(): Promise<StandState> {
    child.send('state')
    const [state] = await once(child, 'message')
    return state
  }

  process.env.EXPO_PUBLIC_API_ORIGIN = (await stand()).url
  process.env.EXPO_PUBLIC_PUSH_SENDER_SALT = PUSH_SENDER_SALT
  const register = jest.spyOn(AppRegistry, 'registerComponent')
  require('../app/index')
  const Root = register.mock.calls.findLast(([name]) => name === 'main')?.[1]()
  if (!Root) throw new Error('The entry has registered no app')
  render(<Root />)
  // The app lives on real time and a real network.
  Object.assign(globalThis, {IS_REACT_ACT_ENVIRONMENT: false})

  return {
    stand,
    /** Whatever has gone wrong so far that a browser would have let pass. */
    async faults() {
      const refused = (await stand()).journal.filter(({status = 0}) => status >= 400)
      return [
        ...refused.map(({name, status}) => `${name} was refused with ${status}`),
        ...complaints.mock.calls.map(call => `console.error: ${call.join(' ').slice(0, 600)}`),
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

export const see = (find: Finder) => waitFor(find)

export async function tap(find: Finder) {
  await waitFor(() => expect(find()).toBeEnabled())
  fireEvent.press(find())
}

export const type = async (find: Finder, text: string) => fireEvent.changeText(await see(find), text)

export async function signIn() {
  await tap(byId('enter_button'))
  await type(byId('auth_phone_input'), '+79990000000')
  await tap(byId('auth_phone_get_sms_button'))
  await type(byId('auth_pin_input'), '1234')
  await see(byId(/^ORDER_SNIPPET_TEST_ID_\d+$/))
}
