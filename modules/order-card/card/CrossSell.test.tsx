/*
 * Checks which of two records of one order the strip draws: the one on the board or the one passed
 * in its props.
 */
import {screen} from '@testing-library/react'
import {getDefaultStore} from 'jotai'
import {PageSource, setOrdersBoardAtom} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {CrossSell} from './CrossSell'

test.each([
  ['as the board knows it', 100, 'На доске'],
  ['renewed since', 200, 'Обновлён'],
])('the strip shows the newest record of an order that is %s', (_, lastUpdateDate, title) => {
  // The board's record is dated 100. A passed record with the same date yields to it, while one
  // dated 200 is shown itself, with its new title.
  const known = {...fakeSnippet('7'), title: 'На доске', lastUpdateDate: 100}
  getDefaultStore().set(setOrdersBoardAtom, fakePage([known]))
  renderInKit(
    <CrossSell
      orders={[{...known, title: 'Обновлён', lastUpdateDate}]}
      navigateToOrder={() => undefined}
      analyticsData={{orderId: '1', from_page: PageSource.ORDER_AFTER_BID}}
    />,
  )
  expect(screen.getByText(title)).toBeTruthy()
})
