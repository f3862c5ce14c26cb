/*
 * Runs each kind of server button through the thunk and compares everything it caused with the
 * expected list. Dispatched actions, screen changes and opened links all land in one array, so an
 * extra effect fails a case just as a missing one does.
 */
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {links} from '~/platform/links'
import {handleButtonAction, type ServerButton} from './handleButtonAction'
import {setBalanceModal, setKeForm} from './shutters'

const onSuccess = () => {}
/**
 * Given along with a known action, these must stay unopened: the action wins.
 */
const ADDRESSES = {deeplink: 'app://balance', link: 'https://example.com/balance'}
const formButton = (value: string) => ({action: {id: 'open_ke_form_modal', value, params: {refId: '7'}}})
const form = (type: string) => ({type, fromPage: 'order', refId: '7'})

afterEach(() => jest.restoreAllMocks())

test.each<[string, ServerButton, unknown[]]>([
  [
    'the top-up',
    {action: {id: 'open_balance_modal'}, ...ADDRESSES},
    [setBalanceModal({isVisible: true, onSuccess})],
  ],
  ['a form', {...formButton('refuse'), ...ADDRESSES}, [setKeForm(form('refuse'))]],
  ['the full-screen form', formButton('psychology'), [{keForms: form('psychology')}]],
  ['the help of a checkbox', {action: {id: 'OPEN_SERVICE_CHECKBOX_HELP'}, ...ADDRESSES}, []],
  ['both addresses', ADDRESSES, [ADDRESSES.deeplink]],
  ['an unknown action', {action: {id: 'new'}, deeplink: null, link: ADDRESSES.link}, [ADDRESSES.link]],
  ['an address that nothing opens', {link: 'unknown://x'}, []],
  ['nothing', {action: null}, []],
])('a button with %s', async (_, button, expected) => {
  const effects: unknown[] = []
  jest.spyOn(rkeNavigation, 'goTo').mockImplementation((name, ...[params]) => effects.push({[name]: params}))
  // A rejected opening leaves no effect, and the thunk must not throw because of it.
  jest.spyOn(links, 'open').mockImplementation(async url => {
    if (url.startsWith('unknown')) throw new Error('No app takes it')
    effects.push(url)
  })
  const dispatch = jest.fn().mockImplementation(action => effects.push(action))

  handleButtonAction(button, {fromPage: 'order', onSuccess})(dispatch, jest.fn(), undefined)
  // Links are opened asynchronously, so their effects are awaited before the comparison.
  await new Promise(resolve => setTimeout(resolve))
  expect(effects).toEqual(expected)
})
