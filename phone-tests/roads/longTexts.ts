import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {SAMPLE_ACCOUNTS} from '~/stand/accounts'
import {createChats} from '~/stand/domains/chats/createChats'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Walk} from '../createWalk'

const LONGEST_BID = 500
const LONGEST_MESSAGE = 1000
const ESTIMATE = 'Плитка 1500 ₽. '.repeat(100)

/** Texts beyond their limits lose nothing, and can be shortened. */
export async function go({stand, phone, byId, byText, goTo, see, signIn, tap, type, until}: Walk) {
  const textIn = (id: string) => String(byId(id).find()?.props?.text ?? '')
  async function eraseLetter(id: string) {
    const left = textIn(id).slice(0, -1)
    await type(byId(id), left)
    await until(`${left.length} letters in ${id}`, () => textIn(id) === left)
  }

  await signIn()

  phone.at('a bid that a template has made too long')
  const comment = 'comments_for_client_edit_text'
  goTo(NAVIGATION.BidOrder, {orderId: orderIdOf('exactPrice')})
  await type(byId(comment), 'а'.repeat(LONGEST_BID))
  await tap(byText('Уточнить время'))
  await until('the template', () => textIn(comment).length > LONGEST_BID)
  await eraseLetter(comment)

  phone.at('a text of the profile that was written on the site')
  goTo(NAVIGATION.ProfileInfoEdit, {item: {code: 'about', title: 'О себе', text: 'Учитель', maxLength: 5}})
  await see(byId('profile_info_input'))
  await eraseLetter('profile_info_input')

  phone.at('a message that is too long')
  const orderId = orderIdOf('leadGeneration')
  stand.use(createChats).openOrderChat(SAMPLE_ACCOUNTS.marina, orderId)
  goTo(NAVIGATION.Chat, {orderId})
  await see(byText('Напишите первое сообщение'))
  await type(byId('message_input'), ESTIMATE)
  await tap(byId('submit_button'))
  await see(byText(`Сообщение длиннее ${LONGEST_MESSAGE} знаков. Сократите его или отправьте частями`))
  await until('the whole message', () => textIn('message_input') === ESTIMATE)
}
