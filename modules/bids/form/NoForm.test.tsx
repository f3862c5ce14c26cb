/*
 * Checks when the view for a form without fields closes itself. A payment for the order is sent
 * first, then the view is drawn with an answered order, and the calls to go back are counted.
 */
import {createManageablePromise} from '@vandro/utils'
import {Provider} from 'react-redux'
import {type OrderRecord, orderApi} from '~/entities/order'
import {sendPayment} from '~/entities/payment'
import {paymentStore} from '~/entities/payment/testing/fakePayments'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import type {BidForm} from './BidForm'
import {NoForm} from './NoForm'

/**
 * Jest lifts the mock below above this line and lets its factory name outer variables only if they
 * begin with "mock". The variable is read later, when the hook is called.
 */
const mockGoBack = jest.fn()
jest.mock('@vandro/rke-navigation', () => ({
  ...jest.requireActual('@vandro/rke-navigation'),
  useRkeNavigation: () => ({addListener: jest.fn()}),
  useGoBackIfCurrent: () => mockGoBack,
}))

// Without this, the second case would still count the first one's call.
beforeEach(() => jest.clearAllMocks())

test.each<[string, {arepl?: {title: string}}, number]>([
  ['closes once there is surely nothing to fill in', {}, 1],
  ['stays to say why there can be no other', {arepl: {title: 'Клиент уже выбрал'}}, 0],
])('the form of an order that has a bid %s', async (_what, view, closings) => {
  jest.spyOn(orderApi, 'getOrdersStatusesByIds').mockReturnValue(createManageablePromise<never>().promise)
  // The order's bid went through while the form was open.
  const evidence = {note: async () => undefined, isShown: async () => true}
  await sendPayment(
    {subject: 'order 7', evidence, onPaid() {}},
    {send: async () => {}, newsOf: () => 'bought'},
  )
  // An empty last_zayavka is enough, because the view asks only whether it is there.
  const order = {id: '7', full_view: {last_zayavka: {}, ...view}} as OrderRecord
  renderInKit(
    <Provider store={paymentStore().store}>
      <NoForm form={{orderId: '7', order} as BidForm} />
    </Provider>,
  )
  expect(mockGoBack).toHaveBeenCalledTimes(closings)
})
