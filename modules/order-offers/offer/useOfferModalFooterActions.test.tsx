/*
 * Drives the footer hook through its sending button and counts what reaches the server. Two mocks
 * stand behind the network: `request` answers mutations and `look` answers the queries that check
 * whether an offer has arrived. Each test opens a form with one price, presses once or more, and
 * compares the number of requests with the calls of `onSuccess`.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {createManageablePromise} from '@vandro/utils'
import {showToast} from '~/shared/ui/uikit'
import type {OfferDescription} from './offerRecords'
import {useOfferModalFooterActions} from './useOfferModalFooterActions'

jest.mock('@vandro/network/gql/gqlRequest')
jest.mock('~/shared/ui/uikit', () => ({showToast: jest.fn()}))

const request = jest.fn()
/** Gives what the server shows in the sheet. */
const look = jest.fn()
// `gqlRequest` gives back a function that does the fetching, so the mock picks one by the text of
// the document.
jest
  .mocked(gqlRequest)
  .mockImplementation(document => (String(document).includes('mutation') ? request : look))

const SENT = {id: '7'}
const formOf = (price: string, offer?: {id: string}) => ({
  mode: 'EDIT' as const,
  offer,
  detailsBlocks: [{details: [{key: 'PRICE', value: price}]}],
})
/**
 * Its price '900 ₽' does not equal the typed '900'. The match is found only by following the edit
 * link, whose `offer_modal_source=EDIT` names the form to load next.
 */
const SUMMARY = {
  ...formOf('900 ₽', SENT),
  mode: 'VIEW',
  actions: [{type: 'OPEN_EDIT_MODE', link: {deeplink: 'kedesk-app://&sub1=order&offer_modal_source=EDIT'}}],
}

function openForm(price: string, orderOfferEditForm: OfferDescription = {}) {
  // An infinite `gcTime` schedules no clean-up timer, which could otherwise keep the test process
  // waiting.
  const cache = new QueryClient({defaultOptions: {mutations: {gcTime: Number.POSITIVE_INFINITY}}})
  const onSuccess = jest.fn()
  const {result} = renderHook(useOfferModalFooterActions, {
    initialProps: {
      orderOfferEditForm,
      draft: {current: undefined},
      orderId: '501',
      prepId: '1',
      source: 'ORDER',
      onEdit: jest.fn(),
      onClose: jest.fn(),
      onShowInfoModal: jest.fn(),
      form: {values: new Map([['PRICE', price]]), validate: () => true, onSuccess},
    },
    wrapper: ({children}) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>,
  })
  // The handler does not return the save's promise, so tests that need the outcome wait for
  // `loadingKey` to clear.
  const send = () => act(async () => result.current.handleFooterAction({type: 'CHANGE_DETAILS'}))
  return {result, onSuccess, send}
}

beforeEach(() => {
  request.mockReset().mockResolvedValue({setOrderOffer: {success: true, offerId: '7'}})
  look.mockReset().mockResolvedValue({})
})

test('an offer can be sent again after a failure and after a refusal, but not once it has been taken', async () => {
  request
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockResolvedValueOnce({setOrderOffer: {success: false, mainMessage: 'Слишком дёшево'}})
  const {result, onSuccess, send} = openForm('500')

  // The first press fails, the second is refused, the third is taken, and the fourth is stopped by
  // `isSent`: four presses, three requests.
  for (let press = 0; press < 4; press++) {
    await send()
    await waitFor(() => expect(result.current.loadingKey).toBeUndefined())
  }

  expect(request).toHaveBeenCalledTimes(3)
  expect(onSuccess.mock.calls).toEqual([[{success: true, offerId: '7'}]])
  expect(jest.mocked(showToast).mock.calls).toEqual([
    ['Что-то пошло не\u00a0так. Попробуйте\u00a0ещё\u00a0раз', {design: 'danger'}],
    ['Слишком дёшево', {design: 'danger'}],
  ])
})

test.each([
  ['a first offer that has arrived is not sent again', [SUMMARY, formOf('900', SENT)], 1],
  ['nor is one that can only be found at the next press', [null, SUMMARY, formOf('900', SENT)], 1],
  ['what the form merely suggests is', [formOf('900')], 2],
  ['a change that has arrived is not sent again', [formOf('900', SENT)], 1],
  ['a change that has not is, although there is an offer', [SUMMARY, formOf('500', SENT)], 2],
])('after a lost answer %s', async (_case, sheets, sends) => {
  request.mockRejectedValueOnce(new Error('Network request failed'))
  // Each load takes the next sheet in the list, and null stands for a load that fails. After the
  // list, the default `{}` means that no sheet is found.
  for (const sheet of sheets)
    look.mockImplementationOnce(async () => {
      if (!sheet) throw new Error('Network request failed')
      return {orderOfferEditModal: sheet}
    })
  const {result, onSuccess, send} = openForm('900')
  for (let press = 0; press < 2; press++) {
    await send()
    await waitFor(() => expect(result.current.loadingKey).toBeUndefined())
  }
  // With `[SUMMARY, formOf('500', SENT)]` the form says 500 and not 900, so the second press sends
  // again and the count is 2. With 900 there the first request counts as arrived, and the count
  // stays 1.
  expect(request).toHaveBeenCalledTimes(sends)
  expect(onSuccess.mock.calls).toEqual([[{success: true, offerId: '7'}]])
})

test('an offer that is made once more as it was does not count as sent because the client has the old one', async () => {
  request.mockRejectedValueOnce(new Error('Network request failed'))
  look.mockResolvedValue({orderOfferEditModal: formOf('900', SENT)})
  // The form was opened on an offer that already says 900, so finding 900 on the server proves
  // nothing and `findSentOffer` gives up before loading.
  const {result, onSuccess, send} = openForm('900', formOf('900', SENT))
  await send()
  await waitFor(() => expect(result.current.loadingKey).toBeUndefined())
  expect(onSuccess).not.toHaveBeenCalled()
})

test('a new price waits for the one that is still on its way, and so is the last to arrive', async () => {
  const answer = createManageablePromise<object>()
  request.mockReturnValueOnce(answer.promise)
  // The two forms have separate hooks and query clients. What makes the second wait is the order
  // they share, through the subject `offer-501`.
  await openForm('500').send()
  await openForm('900').send()
  expect(request).toHaveBeenCalledTimes(1)
  await act(async () => answer.res({setOrderOffer: {success: true}}))
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2))
})
