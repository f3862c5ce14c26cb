import {act, renderHook} from '@testing-library/react'
import {boards, loadMoreOrders} from '~/entities/ke-orders-entity'
import {useLoadMore} from './useLoadMore'

jest.mock('@vandro/ke-common/store/hooks', () => ({useAppSelector: () => false}))
jest.mock('~/entities/ke-orders-entity/board/loadMoreOrders', () => ({loadMoreOrders: jest.fn()}))

test('a page of an earlier board neither holds back nor releases the next page of this one', () => {
  const asked = jest.mocked(loadMoreOrders).mock.calls
  const {result} = renderHook(useLoadMore)
  result.current()
  result.current()
  expect(asked).toHaveLength(1)

  boards.begin()
  result.current()
  expect(asked).toHaveLength(2)

  act(() => asked[0]?.[0]?.onFinish?.())
  result.current()
  expect(asked).toHaveLength(2)
})
