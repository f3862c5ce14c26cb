import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {showToast} from '~/shared/ui/uikit'
import {useOfferModalFooterActions} from './useOfferModalFooterActions'

jest.mock('@vandro/network/gql/gqlRequest')
jest.mock('~/shared/ui/uikit', () => ({showToast: jest.fn()}))

test('an offer can be sent again after a failure and after a refusal, but not once it has been taken', async () => {
  const request = jest
    .fn()
    .mockRejectedValueOnce(new Error('Network request failed'))
    .mockResolvedValueOnce({setOrderOffer: {success: false, mainMessage: 'Слишком дёшево'}})
    .mockResolvedValue({setOrderOffer: {success: true, offerId: '7'}})
  jest.mocked(gqlRequest).mockReturnValue(request)
  const cache = new QueryClient({defaultOptions: {mutations: {gcTime: Number.POSITIVE_INFINITY}}})
  const onSuccess = jest.fn()
  const {result} = renderHook(useOfferModalFooterActions, {
    initialProps: {
      orderOfferEditForm: {},
      orderId: '501',
      prepId: '1',
      source: 'ORDER',
      onClose: jest.fn(),
      onShowInfoModal: jest.fn(),
      form: {values: new Map([['PRICE', '500']]), validate: () => true, onSuccess},
    },
    wrapper: ({children}) => <QueryClientProvider client={cache}>{children}</QueryClientProvider>,
  })

  for (let press = 0; press < 4; press++) {
    act(() => result.current.handleFooterAction({type: 'CHANGE_DETAILS'}))
    await waitFor(() => expect(result.current.loadingKey).toBeUndefined())
  }

  expect(request).toHaveBeenCalledTimes(3)
  expect(onSuccess.mock.calls).toEqual([[{success: true, offerId: '7'}]])
  expect(jest.mocked(showToast).mock.calls).toEqual([
    ['Что-то пошло не\u00a0так. Попробуйте\u00a0ещё\u00a0раз', {design: 'danger'}],
    ['Слишком дёшево', {design: 'danger'}],
  ])
})
