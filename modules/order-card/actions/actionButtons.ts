import {
  ORDER_ACTION_KEYS,
  type OrderActionButton,
  type OrderActionKey,
  type OrderForm,
  type OrderFullView,
  type OrderRecord,
} from '~/entities/order'
import {colors} from '~/shared/ui/uikit/tokens/colors'

export type ActionButtonSet = Partial<Record<OrderActionKey, OrderActionButton>>

/** The server's buttons that the app can run. A dynamic button takes the place of the plain one of its key. */
export function generateButtonFromFormMap(form?: OrderForm): ActionButtonSet {
  const sent = {...form?.buttons, ...form?.dynamic_buttons}
  const buttons: ActionButtonSet = {}
  for (const buttonKey of ORDER_ACTION_KEYS) {
    const button = sent[buttonKey]
    if (button) buttons[buttonKey] = {buttonKey, ...button}
  }
  return buttons
}

export interface OrderStatusLine {
  title: string
  color: string
}

export function generateStatus(view?: OrderFullView): OrderStatusLine | undefined {
  const reported = view?.new_reports_enabled && view.reportJSON?.report?.status
  if (reported) return {title: reported.label, color: reported.backgroundColor}
  const {s4status, color4status} = view?.status ?? {}
  return s4status ? {title: s4status, color: color4status ?? colors.warning500} : undefined
}

/** What a loaded order's screen offers at its bottom. */
export function availableActions(order: OrderRecord | undefined, shouldHideOrderActions = false) {
  const view = order?.full_view
  const {zayavka, refuse, take, join_chat} = generateButtonFromFormMap(view?.form)
  const hasBid = Boolean(view?.last_zayavka)
  const canAnswer = !shouldHideOrderActions && !hasBid
  const isChosen = Boolean(take && join_chat)
  const accept = canAnswer ? zayavka : undefined

  return {
    accept,
    decline: canAnswer ? refuse : undefined,
    hasActionBar: Boolean(accept) && !isChosen && !view?.tariffs_block && !order?.is_auto_nazn,
    /** The notice that the chat is open now. */
    leadsToChat: !shouldHideOrderActions && hasBid,
    /** The button of the notice that the client has chosen the specialist. */
    joinChat: canAnswer && isChosen ? join_chat : undefined,
  }
}
