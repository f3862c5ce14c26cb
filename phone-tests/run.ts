import {setTimeout as sleep} from 'node:timers/promises'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {fakeSection} from '~/modules/experience/testing/fakeRecords'
import {fakePhoto} from '~/modules/portfolio/testing/fakePortfolio'
import {releaseScript, type System} from '~/scripts/releaseBundle'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import {createLedger} from '~/stand/ledger/createLedger'
import {type Stand, startStand} from '~/stand/startStand'
import {createHand} from './createHand'
import {type RunningPhone, startPhone} from './startPhone'

/** Goes the main road through the release script of "android" or "ios", and opens every screen. Prints the faults. */

const QUIET_MS = 300
const ANIMATION_MS = 300
const BAD_TEXT = /сломалось|undefined|NaN|\[object/

const orderId = orderIdOf('leadGeneration')
const home = {latitude: 55.79, longitude: 37.68}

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
  [NAVIGATION.OrderCardMapScreen]: {point: home},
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

async function run(system: System) {
  const stand = await startStand({appFolder: 'dist/web'})
  const phone = startPhone(system, releaseScript(system), stand.url)
  await goMainRoad(system, stand, phone).catch(error => phone.fault(String(error)))
  return phone.faults
}

async function goMainRoad(system: System, stand: Stand, phone: RunningPhone) {
  const {device, fault, fingers} = phone
  const hand = createHand(phone)
  const {byId, byText, see, tap, touch, type, until} = hand

  const navigation = () => phone.module('rkeNavigation = ').rkeNavigation
  const goTo = (name: string, params = {}) => device.soon(() => navigation().goTo(name, device.adopt(params)))
  const money = () => stand.use(createLedger).newEntries('1001')
  const paid = (kinds: string) =>
    until(`money for ${kinds}`, () => String(money().map(({kind}) => kind)) === kinds)
  const isDone = (name: string) =>
    until(`an answer to ${name}`, () =>
      stand.journal.entries.some(entry => entry.name === name && entry.status === 200),
    )

  /** Until the app asks for nothing more. */
  async function rest() {
    let asked = -1
    while (asked !== stand.journal.entries.length) {
      asked = stand.journal.entries.length
      await sleep(QUIET_MS)
    }
  }

  // The start runs without a screen, as for a push that wakes the closed app.
  await rest()
  device.soon(device.show)

  await tap(byId('enter_button'))
  await type(byId('auth_phone_input'), '+79990000000')
  await tap(byId('auth_phone_get_sms_button'))
  await type(byId('auth_pin_input'), '1234')
  await see(byId(/^order_snippet_view_/))
  await isDone('PpnsDeviceLogin')
  if (system === 'android')
    await until('the name of the notifications', () =>
      phone.records.has('notification channel: Заказы и сообщения'),
    )

  goTo(NAVIGATION.OrderDetails, {orderId})
  const write = byText('Написать клиенту')
  await touch(byText('Описание'), 1000)
  // The view that takes it is pressed by it, or keeps the lists inside from scrolling.
  if (await touch(write, 1300)) fault('the second tap of a finger is taken')
  await touch(write, 3000)
  if (!(await touch(byId('price_edit_text'), 3300))) fault('a second tap focuses no field')
  await type(byId('price_edit_text'), '1500')
  await type(byId('comments_for_client_edit_text'), 'Добрый день! Могу завтра.')
  await tap(byId(/^(submit_payment_button|accept_button)$/))
  await paid('bid')

  await see(byId(/^chat_message_/))
  await type(byId('message_input'), 'Когда вам удобно?')
  await tap(byId('submit_button'))
  await until('the message', () => JSON.stringify(stand.journal.entries).includes('Когда вам удобно?'))

  goTo(NAVIGATION.TabNavigator)
  await tap(byId('balance_tab'))
  await see(byId('payment_method_selector'))
  await tap(byId('submit_payment_button'))
  await see(byText('Платёж прошёл успешно'))
  await paid('bid,topUp')
  await tap(byText('Закрыть'))

  for (const name of ROUTES) {
    phone.at(name)
    goTo(name, PARAMS[name])
    await rest()
    fingers()
    await sleep(ANIMATION_MS)
    for (const text of hand.texts()) if (BAD_TEXT.test(text)) fault(`shows "${text}"`)
    for (const text of hand.textsOutsideTexts()) fault(text)
    if (name === NAVIGATION.OrderCardMapScreen)
      await until('a map that opens at the order', () =>
        hand.views().some(view => Object(view.props?.initialRegion).latitude === home.latitude),
      )
    goTo(NAVIGATION.TabNavigator)
  }

  goTo(NAVIGATION.AuthStack, {shouldLogoutOnMount: true})
  await see(byId('enter_button'))
  for (const {name, status = 0} of stand.journal.entries)
    if (status >= 400) fault(`${name} was refused with ${status}`)
}

const system = process.argv[2] === 'ios' ? 'ios' : 'android'
void run(system).then(faults => {
  const lines = [...faults].map(([fault, place]) => `${place}: ${fault}`)
  console.log([...lines, `${system}: ${ROUTES.length} screens, ${faults.size} faults`].join('\n'))
  process.exit(faults.size > 0 ? 1 : 0)
})
