import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {type FormCloseResult, setKeForm} from '@vandro/ke-common/store/shutters'
import {getDefaultStore} from 'jotai'
import {REFUSE_ORDER_KE_FORM_ID, refuseOrderAtom} from '~/entities/ke-orders-entity'
import {cancelSwipe, type Swipe} from './Swipe'

/** The server's form asks for the reasons and refuses the order itself. The row waits behind it, slid out. */
export async function refuseWithForm(swipe: Swipe, fromPage: 'OrdersBoard' | 'ordersMapScreen') {
  const {orderId, row, events, onRefuse} = swipe
  getDefaultStore().set(refuseOrderAtom, orderId)

  function onCloseCallback({status}: FormCloseResult) {
    if (status !== 'SUBMITTED') return cancelSwipe(swipe)
    row.collapse()
    onRefuse({orderId, isRefuseWithChoices: true, logRefuseConfirm: events.confirm})
  }

  const store = await getAppStore()
  store.dispatch(setKeForm({type: REFUSE_ORDER_KE_FORM_ID, refId: orderId, fromPage, onCloseCallback}))
}
