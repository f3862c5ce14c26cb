/*
 * Runs chat actions against a gateway without answers, while the reloaded list no longer contains
 * the pressed action. That combination must count as done, so the usual effects of a success are
 * expected and no alert.
 */
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {giveRefusedBackAtom, hiddenRefusedIdsAtom} from '~/entities/ke-orders-entity'
import {ACTION_P_P_NAZN, ACTION_REFUSE_ORDER} from '~/entities/messenger'
import {orderApi} from '~/entities/order'
import {showMovedMoney} from '~/entities/payment'
import {fakeGateway} from '~/entities/payment/testing/renderOffer'
import {alert} from '~/platform/alert'
import {runChatAction} from './runChatAction'

jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: jest.fn()}))

const ORDER = '77'

// A refusal hides the order without loading it or looking at money; an agreement does the
// opposite.
test.each([
  ['a refusal', ACTION_REFUSE_ORDER, {isOffBoard: true, loads: 0, moneyLooks: 0, alerts: 0}],
  ['an agreement', ACTION_P_P_NAZN, {isOffBoard: false, loads: 1, moneyLooks: 1, alerts: 0}],
])(
  '%s of which only the answer was lost is followed by all that follows a success',
  async (_what, _id, seen) => {
    // It answers nothing at all.
    fakeGateway({})
    const load = jest.spyOn(orderApi, 'getOrder').mockRejectedValue(new Error('Not needed here'))
    const show = jest.spyOn(alert, 'show').mockReturnValue()
    const getState = () => ({orderDetailsMap: {}}) as never
    // Thunks get this same dispatch, so nested ones run too; a plain action is just returned and
    // reaches no store.
    const dispatch = ((action: unknown) =>
      typeof action === 'function' ? action(dispatch, getState) : action) as AppDispatch
    // The empty list is what proves the action done; undefined would leave the outcome unknown.
    const host = {addToComposer: noop, confirm: async () => true, reloadActions: async () => []}

    await dispatch(runChatAction({_id, name: ''}, {chatId: '1', relType: 'ORDER', relValue: ORDER}, host))

    const isOffBoard = getDefaultStore().get(hiddenRefusedIdsAtom).has(ORDER)
    const [loads, moneyLooks, alerts] = [load, jest.mocked(showMovedMoney), show].map(
      ({mock}) => mock.calls.length,
    )
    expect({isOffBoard, loads, moneyLooks, alerts}).toEqual(seen)
    // The default store is shared by both rows, and the second expects the order not to be hidden.
    getDefaultStore().set(giveRefusedBackAtom, ORDER)
    jest.restoreAllMocks()
  },
)
