import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {orderIdOf} from '~/stand/domains/orderCard/orderKinds'
import type {Walk} from '../createWalk'

const HOUR = 3_600_000

/** The system wakes the app for a push, ends it, and takes its screen away while the script goes on. */
export async function go(first: Walk) {
  const isAndroid = first.system === 'android'

  // Closed, not refused: the phone says "blocked" to both.
  if (isAndroid) first.device.permissions.will('close')
  await first.signIn()
  await first.isDone('PpnsDeviceLogin')

  first.phone.at('the notifications of an app that is opened')
  const {pushes} = first.phone.module('keepQuietWhileOpen: ')
  first.device.leave()
  first.device.notifications.push({id: '7', tag: 'order-7', title: 'Новый заказ', message: 'Репетитор'})
  first.device.comeBack()
  first.device.soon(() => pushes.setBadge(0))
  await first.rest()
  if (!first.device.notifications.shown().includes('order-7')) first.fault('are gone')
  first.device.notifications.push({tag: 'order-7', intent: 'hide'})
  await first.until('the end of an outdated notification', () => !first.device.notifications.shown().length)

  const walk = first.restart()
  const {device, fault, phone, stand} = walk
  phone.at('an app that a push has started')
  if (!isAndroid) device.draw()
  await walk.rest()
  phone.sleep(6 * HOUR)
  const asked = () => stand.journal.entries.filter(({name}) => name === 'KeSearchBoardItems').length
  const before = asked()
  // It starts Android's screen. An iPhone has drawn the app already, and tells of it before the app is in front.
  device.links.open(`kedesk-app://&sub1=order&sub2=${orderIdOf('plain')}`)
  let screen = 0
  if (isAndroid) screen = device.show()
  else device.comeBack()
  await walk.until('orders of the hour in which it is opened', () => asked() > before)
  await walk.see(walk.byId(/^order_snippet_view_/))
  const card = walk.byText('Написать клиенту')
  await walk.see(card)
  if (isAndroid)
    await walk.until('the question that was only closed before', () => device.permissions.askedCount() === 1)

  phone.at('an app that is opened by its icon after a link')
  device.soon(() => phone.module('rkeNavigation = ').rkeNavigation.back())
  await walk.until('the end of the order', () => !card.find())
  device.leave()
  if (!isAndroid) device.comeBack()
  else {
    // The new screen comes before the last one has gone.
    device.show()
    await walk.rest()
    device.close(screen)
  }
  await walk.rest()
  if (card.find()) fault('opens the link again')
  walk.goTo(NAVIGATION.OrderDetails, {orderId: orderIdOf('leadGeneration')})
  await walk.see(card)
  if (!phone.module('checkSession: ').rtp.isOpened()) fault('has no socket')
}
