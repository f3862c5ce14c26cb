import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Walk} from '../createWalk'

const SECOND = 1000

/** What the system does otherwise than an app would like: questions, links and requests that get no answer. */
export async function go({stand, phone, device, fault, byText, goTo, see, signIn, until}: Walk) {
  const {alert} = phone.module('alertsInTurn)((')
  const {openLink} = phone.module('exports.openLink = openLink')
  const {dialogs, links} = device

  await signIn()

  phone.at('questions')
  const answers: string[] = []
  const ask = (title: string) =>
    device.soon(() =>
      alert.show(device.adopt({title, buttons: [{text: 'Да', onPress: () => answers.push(title)}]})),
    )
  const answer = async (title: string) => {
    await until(title, () => dialogs.shown().some(dialog => dialog.title === title))
    dialogs.press('Да')
  }
  ask('Первый')
  ask('Второй')
  await answer('Первый')
  await answer('Второй')
  device.leave()
  ask('Третий')
  ask('Четвёртый')
  device.comeBack()
  await answer('Третий')
  await answer('Четвёртый')
  await until('all answers', () => answers.length === 4)

  phone.at('links')
  device.soon(() => openLink('kedesk-react-app://zelko.example/balance'))
  await see(byText('Пополнить баланс'))
  device.soon(() => openLink('bank-app://pay'))
  await until('the bank', () => links.opened.includes('bank-app://pay'))
  if (links.opened.length > 1) fault(`the app leaves itself for ${links.opened}`)

  phone.at('a request without an answer')
  stand.rules.add({name: 'getOrder', hold: true})
  goTo(NAVIGATION.OrderDetails, {orderId: orderIdOf('tariffs')})
  await until('the end of the request', () => {
    phone.sleep(SECOND)
    return dialogs.shown().some(({buttons}) => buttons.includes('Ещё раз'))
  })
}
