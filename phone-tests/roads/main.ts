import {setTimeout as sleep} from 'node:timers/promises'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {fakeSection} from '~/modules/experience/testing/fakeRecords'
import {fakePhoto} from '~/modules/portfolio/testing/fakePortfolio'
import {dealOrderIdOf} from '~/stand/domains/messenger/sampleDeals'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Walk} from '../createWalk'
import {textsInOtherFonts} from '../fonts'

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
  [NAVIGATION.OrdersChat]: {orderId: dealOrderIdOf('showcase')},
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

/** Signs in, pays a bid, writes a message, tops up, opens every screen and signs out. */
export async function go({system, stand, phone, device, fault, ...walk}: Walk) {
  const {byId, byText, goTo, isDone, paid, rest, see, signIn, tap, touch, type, until} = walk

  // The start runs without a screen, as for a push that wakes the closed app.
  await rest()
  await signIn()
  await isDone('PpnsDeviceLogin')
  if (system === 'android')
    await until('notifications that have a name and vibrate', () =>
      device.notifications.channels().some(({name, vibrates}) => name === 'Заказы и сообщения' && vibrates),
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
    phone.fingers()
    await sleep(ANIMATION_MS)
    for (const text of walk.texts()) if (BAD_TEXT.test(text)) fault(`shows "${text}"`)
    for (const text of [...walk.textsOutsideTexts(), ...walk.listsThatTakeTaps()]) fault(text)
    if (system === 'android')
      for (const text of textsInOtherFonts([...device.surfaces.values()].flat())) fault(text)
    if (name === NAVIGATION.OrderCardMapScreen)
      await until('a map that opens at the order', () =>
        walk.views().some(view => Object(view.props?.initialRegion).latitude === home.latitude),
      )
    goTo(NAVIGATION.TabNavigator)
  }

  goTo(NAVIGATION.AuthStack, {shouldLogoutOnMount: true})
  await see(byId('enter_button'))
  for (const {name, status = 0} of stand.journal.entries)
    if (status >= 400) fault(`${name} was refused with ${status}`)
}
