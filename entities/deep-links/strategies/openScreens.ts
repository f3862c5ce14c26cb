import {isClientChat, type ParamsOf, rkeNavigation} from '@vandro/rke-navigation'

type Params = Record<string, unknown>

type ScreenWithSubject = 'chat' | 'orderSupportChat' | 'OffersHistoryScreen'

export async function getCurrentScreen() {
  const route = await rkeNavigation.getCurrentRoute()
  if (!route) return undefined
  const params: Params = {...route.params}
  /** Adds parameters, by which a screen is asked to open its windows. */
  const askFor = (wishes: Params) => {
    if (Object.keys(wishes).length > 0) rkeNavigation.setParams(route.key, wishes)
  }
  return {name: route.name, params, askFor}
}

/**
 * Opens a screen on a subject. When it shows that subject already, it is only given the wishes. Buttons open a chat
 * without its id, and some write an order's id as a text.
 */
export async function openOrAskFor<Name extends ScreenWithSubject>(
  name: Name,
  subject: ParamsOf<Name>,
  wishes: Partial<ParamsOf<Name>>,
) {
  const current = await getCurrentScreen()
  const isShown =
    (current?.name === name || (isClientChat(current?.name) && isClientChat(name))) &&
    Object.entries(subject).every(([key, value]) => {
      const shown = current.params[key]
      return shown === undefined ? key === 'chatId' : String(shown) === String(value)
    })
  if (isShown) current.askFor(wishes)
  else rkeNavigation.goTo<ScreenWithSubject>(name, {...subject, ...wishes})
}
