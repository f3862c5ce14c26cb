import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {createManageablePromise} from '@vandro/utils'
import {showToast} from '~/shared/ui/uikit'
import {useOfferModalFooterActions} from './useOfferModalFooterActions'

jest.mock('@vandro/network/gql/gqlRequest')
jest.mock('~/shared/ui/uikit', () => ({showToast: jest.fn()}))

const request = jest.fn()
jest.mocked(gqlRequest).mockReturnValue(request)

function openForm(price: string) {
  const cache = new QueryClient({defaultOptions: {mutations: {gcTime: Number.POSITIVE_INFINITY}}})
  const onSuccess = jest.fn()
  const {result} = renderHook(useOfferModalFooterActions, {
    initialProps: {
      orderOfferEditForm: {},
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
  const send = () => act(async () => result.current.handleFooterAction({type: 'CHANGE_DETAILS'}))
  return {result, onSuccess, send}
}

beforeEach(() => request.mockReset().mockResolvedValue({setOrderOffer: {success: true, offerId: '7'}}))

test('an offer can be sent again after a failure and after a refusal, but not once it has been taken', async () => {
  request
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockResolvedValueOnce({setOrderOffer: {success: false, mainMessage: 'Слишком дёшево'}})
  const {result, onSuccess, send} = openForm('500')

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

test('a new price waits for the one that is still on its way, and so is the last to arrive', async () => {
  const answer = createManageablePromise<object>()
  request.mockReturnValueOnce(answer.promise)
  await openForm('500').send()
  await openForm('900').send()
  expect(request).toHaveBeenCalledTimes(1)
  await act(async () => answer.res({setOrderOffer: {success: true}}))
  await waitFor(() => expect(request).toHaveBeenCalledTimes(2))
})
