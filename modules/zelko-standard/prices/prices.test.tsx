/*
 * Covers the sums on the client's task, the loading of the summary block, the conditions under
 * which a table is requested, and the status checks. Only `gqlRequest` is replaced, so the hooks
 * run against a real query cache. Each test starts with a new cache and no recorded calls, which
 * the checks that nothing was requested depend on.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {fireEvent, renderHook, screen, waitFor} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import type {PropsWithChildren} from 'react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {isZelkoStandardWithoutAppointed, wasZelkoStandard} from './clientOrderStatus'
import {PriceTableAccordionBlock} from './PriceTableAccordionBlock'
import {composePriceTableAccordionBlockProps} from './priceTexts'
import {useZelkoStandardPriceTable} from './useZelkoStandardPriceTable'
import {ZelkoStandardClientOrder} from './ZelkoStandardClientOrder'

// The automatic mock returns undefined until `beforeEach` makes it hand out `request`.
jest.mock('@vandro/network/gql/gqlRequest')

const table = {
  title: 'Цены',
  showMorePricesButtonText: 'Все цены',
  priceGroups: [{pserviceName: 'торты', prices: [{name: 'большой', price: '12500', priceSuffix: '₽'}]}],
}
/**
 * `gqlRequest` yields a function, and calling that one yields the data; hence `request` is what
 * the mock returns, and its calls are the ones counted.
 */
const request = jest.fn(async () => ({mvpWizardZelkoStandardPriceTable: table}))

let cache: QueryClient
/**
 * `cache` is read at render, so the wrapper picks up the client that `beforeEach` has just made.
 */
const WithCache = ({children}: PropsWithChildren) => (
  <QueryClientProvider client={cache}>{children}</QueryClientProvider>
)

beforeEach(() => {
  // With an infinite `gcTime` the cache sets no timer to collect unused data, so none outlives a
  // test.
  cache = new QueryClient({defaultOptions: {queries: {gcTime: Number.POSITIVE_INFINITY}}})
  request.mockClear()
  jest.mocked(gqlRequest).mockReturnValue(request)
})

// The rows lie below, at and above the minimum. Texts run together because `textContent` joins
// nodes without a separator.
test.each([
  [2500.1, '3000 ₽тортыбольшой12500\u00a0₽Доплата до минимального заказа499.9 ₽'],
  [3000, '3000 ₽тортыбольшой12500\u00a0₽'],
  [12500, '12500 ₽тортыбольшой12500\u00a0₽'],
])("the client's task of %d, with a minimum of 3000", (totalPrice, text) => {
  const {container} = renderInKit(
    <ZelkoStandardClientOrder
      clientOrderData={{totalPrice, minPrice: 3000, currencySymbol: '₽'}}
      clientOrderPriceTable={table}
    />,
  )
  expect(container.textContent).toBe(`Задача клиента${text}`)
})

test('the summary block loads its prices when it has opened, and forgets them when it has closed', async () => {
  const task = {
    totalPrice: 12500,
    minPrice: 3000,
    currencySymbol: '₽',
    serviceTiming: {dateLabel: 'Завтра', durationLabel: '2 часа'},
  }
  renderInKit(
    <WithCache>
      <PriceTableAccordionBlock
        {...composePriceTableAccordionBlockProps(task, {orderId: '7', title: 'Заказ'})}
      />
    </WithCache>,
  )
  expect(screen.getByText('Завтра. 2 часа')).toBeTruthy()
  // The task carries no button text, so this one does not come from it.
  expect(screen.getByText('Смотреть цены')).toBeTruthy()
  expect(request).not.toHaveBeenCalled()

  fireEvent.click(screen.getByText('Заказ'))
  // Unlike the order's card, the block groups digits: `12500` is shown with a narrow no-break
  // space after the 12.
  expect((await screen.findByText('Большой')).parentElement?.textContent).toBe('Большой12\u202f500\u00a0₽')
  expect(screen.getByText('Все цены')).toBeTruthy()

  fireEvent.click(screen.getByText('Заказ'))
  // Placeholders in place of the prices show that the closed block no longer holds the loaded
  // table.
  await waitFor(() => expect(screen.getAllByTestId('price_placeholder')).toHaveLength(5))
})

test('a table is asked for only with an id, and not while it is switched off', async () => {
  const {result, rerender} = renderHook(useZelkoStandardPriceTable, {initialProps: {}, wrapper: WithCache})
  rerender({orderId: '7', enabled: false})
  // Covers two renders at once: the first had no id, the second had one but was switched off.
  expect(request).not.toHaveBeenCalled()

  rerender({orderId: '7'})
  await waitFor(() => expect(result.current).toMatchObject({title: 'Цены', hasData: true, isLoading: false}))
})

test('an order is open to the tariff until it has ended or got its specialist', () => {
  const records = [{status: 'AVAILABLE'}, {status: 'TIME_OUT'}, undefined]

  // The arrow function matters: `map` would otherwise pass the index as `isAppointed`.
  expect(records.map(record => isZelkoStandardWithoutAppointed(record))).toEqual([true, false, false])
  expect(records.map(wasZelkoStandard)).toEqual([false, true, false])
  expect(isZelkoStandardWithoutAppointed(records[0], true)).toBe(false)
})
