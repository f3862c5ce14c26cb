import '../browserDrivers'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {useKeSearchCrossSellItemsQuery} from '~/entities/ke-orders-entity/crossSell/crossSell.generated'
import {viewedSnippetsTracker} from '~/entities/ke-orders-entity/service/viewedSnippetsTracker'
import {helpModalAtom} from '~/entities/order/tariffHelp/helpModalAtoms'
import {showHelpModal} from '~/entities/order/tariffHelp/showHelpModal'
import {createOrders} from '../../domains/board/createOrders'
import {atoms, ordersOnStand, until} from './ordersOnStand'

const HELP = 'getTariffShutter'
const VIEWED = 'SaveKeSearchViewedSnippet'

const {stand, sent, hold} = ordersOnStand()

const orderId = () => stand().use(createOrders).all()[0]?.id ?? ''
const helpTitle = () => atoms.get(helpModalAtom).tariffHelp?.blocks[0]?.title

test('the help sheet opens on its skeleton and shows the help that was asked for last', async () => {
  await showHelpModal('details', orderId())()
  const old = await hold(HELP, showHelpModal('details', orderId()))
  expect(atoms.get(helpModalAtom)).toEqual({isVisible: true, isLoading: true, tariffHelp: null})

  await showHelpModal('orders', orderId())()
  await old.release()
  expect(helpTitle()).toBe('Заказы, которые нужно оплатить')
})

test('help that is refused ends the loading and leaves the skeleton', async () => {
  await showHelpModal('details', 'unknown')()

  expect(atoms.get(helpModalAtom)).toEqual({isVisible: true, isLoading: false, tariffHelp: null})
})

test('the first seen order is reported at once, the next ones together, and none for another account', async () => {
  for (const id of ['1', '2', '3', '2']) viewedSnippetsTracker.track(id)
  await until(() => sent(VIEWED).length === 1)
  jest.advanceTimersByTime(3000)
  await until(() => sent(VIEWED).length === 2)
  expect(sent(VIEWED)).toEqual([{snippetIds: ['1']}, {snippetIds: ['2', '3', '2']}])

  for (const id of ['4', '5']) viewedSnippetsTracker.track(id)
  expect(viewedSnippetsTracker.snippetIdsToTrack).toContain('5')
  forgetAccount()
  expect(viewedSnippetsTracker.snippetIdsToTrack).toEqual([])
})

test('a similar order comes with the analytics of both its fragments', async () => {
  const answer = await useKeSearchCrossSellItemsQuery.fetcher({orderId: orderId()})()

  expect(answer.keSearchCrossSellItems?.items?.[0]).toMatchObject({
    title: expect.any(String),
    analyticsData: {caseId: expect.any(String), conceptBoard: 'similar'},
  })
})
