/*
 * Takes links through handleAppDeepLink with a mocked navigator and a real store for the form.
 * Each call of follow sets the current screen, opens a form, handles the link, and returns the
 * screens opened, the params given to the open screen and the form that is left. The tests compare
 * these for links that open screens, links whose screen is open already, a review and the return
 * from a payment.
 */
import {configureStore} from '@reduxjs/toolkit'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {setKeForm, shuttersReducers} from '@vandro/ke-common/store/shutters'
import type {RootState} from '@vandro/ke-common/store/types'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {handleAppDeepLink} from './handleAppDeepLink'

// The handlers take `goTo` when they are loaded, too early for a spy.
jest.mock('@vandro/rke-navigation/rkeNavigation', () => ({
  rkeNavigation: {goTo: jest.fn(), back: jest.fn(), setParams: jest.fn(), getCurrentRoute: jest.fn()},
}))

jest.mock('~/entities/order', () => ({reloadUnlessLoading: () => () => {}}))

const {OrderDetails, OrdersList, Chat, Profile, SpecialtiesView} = NAVIGATION
const navigation = jest.mocked(rkeNavigation)

/**
 * Chat 5 of order 7 is an admin's, so nk_chat with sub3=5 leads to OrderSupportChat, while sub3=6,
 * which isn't in the map, leads to Chat.
 */
const messengersByRelType = {ORDER: {messengersMap: {7: {chatsMap: {5: {type: 'MSNGR_ADMIN_PREP'}}}}}}

async function follow(link: string, current: {name: string; params?: object} = {name: OrdersList}) {
  navigation.getCurrentRoute.mockResolvedValue({key: 'current', ...current})
  const store = configureStore({reducer: {shutters: shuttersReducers}})
  // A form is open beforehand, so an empty one in the result shows that the link has closed it.
  store.dispatch(setKeForm({type: 'refuse'}))
  // The handler reads the messengers from this state, while what it dispatches lands in the store,
  // which holds only the shutters.
  const getState = () => ({messengersByRelType}) as unknown as RootState
  await handleAppDeepLink(`kedesk-app://zelko.example/${link}`)(store.dispatch, getState, undefined)
  return {
    opened: navigation.goTo.mock.calls,
    asked: navigation.setParams.mock.calls.map(([, params]) => params),
    form: store.getState().shutters.keForm,
  }
}

beforeEach(async () => {
  jest.clearAllMocks()
  // No test moves the clock, so the screen check that is set for 500 ms after the handler doesn't
  // run and ask for the route again.
  jest.useFakeTimers()
  // Without a token, links to pages that need an account would be dropped before their handler.
  jest.spyOn(AuthTokenService, 'getAccessToken').mockResolvedValue({type: 'JWT', token: 'secret'})
  await JsonStorage.saveItem('PROFILE_KEY', {id: '1'})
})

// Each inner list is one goTo call, and their order counts: the list of orders comes before the
// card. The last two links open nothing, yet were read, since a link without a page would leave
// the form open.
test.each([
  [
    'order?sub2=7&sub3=pinv',
    [
      [OrdersList, {}],
      [OrderDetails, {orderId: '7', deepLinkKind: 'm_pinv_ext'}],
    ],
  ],
  ['nk_chat?sub2=7&sub3=5', [[NAVIGATION.OrderSupportChat, {orderId: 7, chatId: '5'}]]],
  ['admin_chat?sub2=8&sub3=9', [[NAVIGATION.OrderSupportChat, {orderId: 8, chatId: '9'}]]],
  ['nk_chat?sub2=7&sub3=6', [[Chat, {orderId: 7, chatId: '6'}]]],
  [
    'standard_timeslots_modal',
    [
      [NAVIGATION.AuthorizedStack],
      [OrdersList, {fromPage: 'standard_entry', msgType: '', openTimeslotsModal: true}],
    ],
  ],
  [
    'specialties?screen_id=ROOT_ID&redirectTo=OrdersBoard',
    [
      [Profile, {}],
      [SpecialtiesView, {redirectTo: 'OrdersBoard'}],
    ],
  ],
  [
    'specialties?screen_id=123&intent=edit',
    [
      [Profile, {}],
      [SpecialtiesView, {}],
      [
        NAVIGATION.SpecialtiesEditorSpecialtyList,
        {dataId: '123', dataType: 'specialty', openPriceModal: true},
      ],
    ],
  ],
  [
    'support_chat?order_question=7',
    [[NAVIGATION.SupportChat, {orderId: '7', presetMessageText: 'Здравствуйте! У меня вопрос по заказу 7.'}]],
  ],
  ['onboarding', []],
  ['ke_forms?isPage=true', []],
])('%s closes the open form and opens its screens', async (link, opened) => {
  expect(await follow(link)).toEqual({opened, asked: [], form: {}})
})

const offerModalParams = {orderId: '7', source: 'ORDER'}

// The open screen may hold its order's id as a number or as text: 7 and '7' both match sub2=7.
test.each([
  [
    'order?sub2=7&with_review=true&offer_modal_source=ORDER&standard_price_table_source=x',
    {name: OrderDetails, params: {orderId: '7'}},
    [{offerModalParams, openStandardPriceTableOnMount: true, shouldHideOrderActions: false}],
  ],
  ['order?sub2=7', {name: OrderDetails, params: {orderId: '7', fromPage: 'bid_form'}}, []],
  ['nk_chat?sub2=7&sub3=6', {name: Chat, params: {orderId: 7, chatId: '6'}}, []],
  ['nk_chat?sub2=7&sub3=6', {name: NAVIGATION.OrdersChat, params: {orderId: '7'}}, []],
  ['admin_chat?sub2=7&sub3=5', {name: NAVIGATION.OrderSupportChat, params: {orderId: '7'}}, []],
  [
    'client_chat?sub2=7&zelko_standard_order_widget=1',
    {name: Chat, params: {orderId: 7}},
    [{openZelkoStandardOrderOffer: true}],
  ],
])('%s only asks the screen that is open already', async (link, current, asked) => {
  expect(await follow(link, current)).toEqual({opened: [], asked, form: {}})
})

// The route is the same but its order is 8, so the card of 7 is opened. The review's form comes
// after the old one is cleared, and so it stays.
test('a link for a review opens the card of its order over another, and then the form', async () => {
  expect(await follow('order?sub2=7&with_review=true', {name: OrderDetails, params: {orderId: '8'}})).toEqual(
    {
      opened: [[OrderDetails, {orderId: '7'}]],
      asked: [],
      form: {type: 'client_review', refId: '7'},
    },
  )
})

test('the return from a payment only closes its page', async () => {
  const {opened} = await follow('order?sub2=7&fromWhichScreen=fromBalanceDeeplink', {
    name: NAVIGATION.WebView,
  })
  expect(opened).toEqual([])
  expect(navigation.back).toHaveBeenCalledTimes(1)
})
