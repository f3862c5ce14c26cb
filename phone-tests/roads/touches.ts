import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createChats} from '~/stand/domains/chats/createChats'
import {PIN} from '~/stand/domains/login/steps'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Walk} from '../createWalk'

const HISTORY = 30
const LINK = 'https://zelko.example/map'

/** What a finger and the keyboard do to the app: the system, the gesture library and the script share them. */
export async function go({system, stand, phone, device, fault, ...walk}: Walk) {
  const {byId, drag, goTo, see, tap, touch, type, until} = walk
  const {keyboard} = device

  phone.at('the code of the login')
  device.show()
  await tap(byId('enter_button'))
  await type(byId('auth_phone_input'), `+${SAMPLE_ACCOUNTS.marina.phone}`)
  await tap(byId('auth_phone_get_sms_button'))
  await until('the keyboard', () => keyboard.isUp())
  if (system === 'android') {
    keyboard.hide()
    await tap(byId('auth_pin_boxes'))
    await until('the keyboard again', () => keyboard.isUp())
  }
  await type(byId('auth_pin_input'), PIN)
  await see(byId(/^order_snippet_view_/))

  phone.at('the chat')
  const chats = stand.use(createChats)
  const orderId = orderIdOf('leadGeneration')
  const chat = chats.openOrderChat(SAMPLE_ACCOUNTS.marina, orderId)
  for (let place = 0; place < HISTORY; place++) chats.clientWrites(chat, `Сообщение ${place}`)
  chats.clientWrites(chat, `Схема проезда: ${LINK}`)
  goTo(NAVIGATION.Chat, {orderId})
  const link = walk.byText(LINK)
  await see(link)
  if (system === 'android' && !(await drag(link, {rest: 250, by: 120})))
    fault('a list stands still under a finger that has rested on a message')
  await touch(byId('message_input'), 1000)
  await until('the keyboard', () => keyboard.isUp())
  if (/ScrollView/.test((await touch(link, 3000))?.name ?? 'nothing'))
    fault('a tap on a link hides the keyboard')

  phone.at('two short messages')
  const said = () => chat.messages.filter(({author}) => author === chat.me).map(({text}) => text)
  for (const [text, at] of [
    ['Да', 5000],
    ['Еду', 5400],
  ] as const) {
    await type(byId('message_input'), text)
    await touch(byId('submit_button'), at)
    await until('the end of the text', () => !byId('submit_button').find())
  }
  await until('both messages', () => said().join() === 'Да,Еду')

  phone.at('a sheet')
  goTo(NAVIGATION.ProfileOioRecordsList, {sectionType: 'edu', title: 'Образование'})
  await tap(walk.byText('Магистратура, педагогическая психология'))
  const content = byId('modal_scrollview')
  await see(content)
  if (system === 'ios') return
  if (!(await drag(content, {by: -200}))) fault('the list of an open sheet stands still')
  if (await drag(content, {by: 200})) fault('the list of a sheet keeps the finger that pulls the sheet down')
  await until('the end of the sheet', () => !content.find())
}
