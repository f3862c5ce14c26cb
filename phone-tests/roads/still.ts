import type {Walk} from '../createWalk'

export const settings = {hasAnimations: false}

const ROW = /^order_snippet_view_/

/** What waits for the end of an animation, on a phone whose owner has switched them off. */
export async function go({phone, device, byId, signIn, until}: Walk) {
  const {refuseOrderOnScreenAtom} = phone.module('var refuseOrderOnScreenAtom = ')
  const {getDefaultStore} = phone.module('exports.getDefaultStore = getDefaultStore')
  await signIn()

  phone.at('an order that was refused on its own screen')
  const row = byId(String(byId(ROW).find()?.props?.testID))
  const orderId = row.what.replace(ROW, '')
  device.soon(() => getDefaultStore().set(refuseOrderOnScreenAtom, orderId))
  await until('its end on the board', () => !row.find())
}
