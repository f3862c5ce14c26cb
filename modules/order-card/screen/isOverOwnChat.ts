import {isClientChat} from '@vandro/rke-navigation/NAVIGATION'

interface Route {
  key: string
  name: string
  params?: object
}

/** Whether the screen right below a card is the chat of that same order. */
export function isOverOwnChat(routes: readonly Route[], cardKey: string, orderId: string) {
  const below = routes[routes.findIndex(({key}) => key === cardKey) - 1]
  return isClientChat(below?.name) && String(Object(below?.params).orderId) === orderId
}
