import {waitFor} from '@testing-library/react-native'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {fakeSection} from '../modules/experience/testing/fakeRecords'
import {fakePhoto} from '../modules/portfolio/testing/fakePortfolio'
import {orderIdOf} from '../stand/domains/orderCard/orderKinds'
import {byId, byText, expectRoute, goTo, launch, see, signIn, tap, type} from './phone'

const orderId = orderIdOf('leadGeneration')

/** The routes of the signed-in app, with what those need that can't be opened bare. */
const names = Object.values(NAVIGATION)
const ROUTES = names.slice(names.indexOf(NAVIGATION.TabNavigator) + 1, names.indexOf(NAVIGATION.OrdersList))
const PAGE = {uri: 'https://zelko.example/help', title: 'Справка'}
const PARAMS: Record<string, object> = {
  [NAVIGATION.OrderDetails]: {orderId: orderIdOf('tariffs')},
  [NAVIGATION.BidOrder]: {orderId: orderIdOf('exactPrice')},
  [NAVIGATION.BidOrderForChat]: {orderId: orderIdOf('exactPrice')},
  [NAVIGATION.OrderPpkForm]: {orderId: orderIdOf('infoSlide'), bidType: 'ppk'},
  [NAVIGATION.Chat]: {orderId},
  [NAVIGATION.OrdersChat]: {orderId},
  [NAVIGATION.OrderSupportChat]: {orderId},
  [NAVIGATION.OrderCardMapScreen]: {point: {latitude: 55.79, longitude: 37.68}},
  [NAVIGATION.KeForms]: {type: 'STORYBOOK_DEMO'},
  [NAVIGATION.ProfileOioRecordsList]: {sectionType: 'edu', title: 'Образование'},
  [NAVIGATION.OioDetails]: {record: fakeSection(), goBackToList() {}},
  [NAVIGATION.ProfileInfoEdit]: {
    item: {code: 'email', title: 'Почта', status: {text: 'На проверке', moderStatus: 60}},
  },
  [NAVIGATION.BdtEditor]: {item: {code: 'bdt', title: 'Дата рождения', extra: {value: '1990-03-12'}}},
  [NAVIGATION.ToggleListSettings]: {
    item: {code: 'news', title: 'Новости', toggleList: [{code: 'push', title: 'Пуши', checked: true}]},
  },
  [NAVIGATION.PortfolioPhotoEdit]: {
    photos: [fakePhoto(), fakePhoto({id: 2})],
    deleteEnabled: true,
    onSubmit() {},
  },
  [NAVIGATION.PortfolioAlbum]: {albumId: '4'},
  [NAVIGATION.PhotoSelection]: {initialSelectedPhotosIds: [31], onSubmit() {}},
  [NAVIGATION.PortfolioReviewImages]: {orderId: '77'},
  [NAVIGATION.SpecialtiesEditorSpecialtyList]: {dataId: '101', dataType: 'specialty'},
  [NAVIGATION.WebView]: PAGE,
  [NAVIGATION.ProfileSubscriptionsTerms]: PAGE,
}

// One test, because the app is started once in a process.
test('a specialist signs in, bids, writes to the client, tops up, opens every screen and logs out', async () => {
  const phone = await launch()
  const money = async () => (await phone.stand()).ledger.map(({kind}) => kind)
  await signIn()
  await phone.expectAnswered('PpnsDeviceLogin')

  await tap(byId(`order_snippet_view_${orderId}`))
  await tap(byText('Написать клиенту'))
  await type(byId('price_edit_text'), '1500')
  await type(byId('comments_for_client_edit_text'), 'Добрый день! Могу завтра.')
  await tap(byId(/^(submit_payment_button|accept_button)$/))
  await expectRoute(NAVIGATION.Chat)
  expect(await money()).toEqual(['bid'])

  await see(byId(/^chat_message_/))
  await type(byId('message_input'), 'Когда вам удобно?')
  await tap(byId('submit_button'))
  await waitFor(async () =>
    expect(JSON.stringify((await phone.stand()).journal)).toContain('Когда вам удобно?'),
  )
  await see(byText('Когда вам удобно?'))

  goTo(NAVIGATION.TabNavigator)
  await tap(byId('balance_tab'))
  await see(byId('payment_method_selector'))
  await tap(byId('submit_payment_button'))
  await see(byText('Платёж прошёл успешно'))
  expect(await money()).toEqual(['bid', 'topUp'])
  await tap(byText('Закрыть'))

  /** Each with the place where it first showed. */
  const faults = new Map((await phone.faults()).map(fault => [fault, 'the main road']))
  for (const name of ROUTES) {
    goTo(name, PARAMS[name] ?? {})
    await phone.rest()
    for (const fault of await phone.faults()) if (!faults.has(fault)) faults.set(fault, name)
    goTo(NAVIGATION.TabNavigator)
  }
  expect(faults).toEqual(new Map())

  goTo(NAVIGATION.AuthStack, {shouldLogoutOnMount: true})
  await see(byId('enter_button'))
  await phone.rest()
  expect(await phone.faults()).toEqual([])
})
