import {links} from '~/platform/links'
import {parseDeepLink} from './parseDeepLink'

const pairs = (text: string) => `kedesk-react-app://&${text}`
const path = (text: string) => `kedesk-app://zelko.example/${text}`

afterEach(() => jest.restoreAllMocks())

test.each([
  [pairs('sub1=order&sub2=77&'), 'order', {orderId: 77, fromWhichScreen: 'default', openOfferModal: false}],
  [pairs('sub1=myorder&sub2=12ab&sub3=pinv'), 'order', {orderId: 12, fromWhichScreen: 'fromInboxDeeplink'}],
  [
    path('order?sub2=7&sub3=pinv&fromWhichScreen=fromBalanceDeeplink&fromSection=PUSH&with_review=1'),
    'order',
    {fromWhichScreen: 'fromBalanceDeeplink', deepLinkOrigin: 'push', withReview: false},
  ],
  [path('order?af_sub1=push&sub2=7&from=sub1'), 'order', {orderId: 7}],
  [path('offers_history?offer_modal_source=ORDER'), 'offers_history', {openOfferModal: false}],
  [path('profile?section=specialties'), 'specialties', {}],
  [path('profile_info?title=%D0%AF+1=2#top'), 'profile_info', {title: 'Я+1=2'}],
  [path('settings?title='), 'settings', {title: 'Настройки', code: 'main'}],
  [path('settings?loadMethodName=getPushSettings'), 'settings', {loadMethodName: 'getPushSettings'}],
  [path('settings?loadMethodName=deleteProfile'), 'settings', {loadMethodName: 'getProfileSettingsScreen'}],
  [path('webview?url=zelko.example%2Fhelp'), 'webview', {url: 'https://zelko.example/help'}],
  [
    path('premium_subscription?spec_ids=[1,2]&duration=0'),
    'premium_subscription',
    {spec_ids: ['1', '2'], duration: undefined},
  ],
])('%s leads to "%s"', (link, navigateTo, params) => {
  expect(parseDeepLink(link)).toMatchObject({navigateTo, params})
})

test.each([
  'kedesk-react-app://sub1=order&sub2=77',
  pairs('sub1=order&sub2=0'),
  pairs('sub1=nk_chat&sub2=12ab&sub3=5'),
  pairs('sub1=client_chat'),
  path(''),
  path('Order?sub2=7'),
  path('order/7'),
  path('constructor'),
  path('webview'),
])('%s is refused', link => {
  expect(parseDeepLink(link)).toBeNull()
})

test('a foreign page opens outside the app', () => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  expect(parseDeepLink(path('webview?url=maps.test%2Fterms'))).toBeNull()
  expect(open.mock.calls).toEqual([['https://maps.test/terms']])
})

test.each([
  'file:///data/data/app/token',
  'content://contacts/people',
  'INTENT://scan#Intent;end',
  ' java\tscript://x/%0aalert(1)',
  'data:text/html,<p>',
])('the page %j is not handed to the system', url => {
  const open = jest.spyOn(links, 'open').mockResolvedValue()
  expect(parseDeepLink(path(`webview?url=${encodeURIComponent(url)}`))).toBeNull()
  expect(open).not.toHaveBeenCalled()
})
