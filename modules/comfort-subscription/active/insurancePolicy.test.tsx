import {act, renderHook} from '@testing-library/react'
import {fakeGateway, noNetwork} from '~/entities/payment/testing/renderOffer'
import {showToast} from '~/shared/ui/uikit'
import {usePolicyDownload} from './insurancePolicy'

jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

test.each([
  ['a lost answer', noNetwork],
  ['an answer without the policy', () => ({me: null})],
])('%s to a download is told, and ends it', async (_what, answer) => {
  fakeGateway({KePrepComfortSubscriptionPolicyLink: answer})
  jest.mocked(showToast).mockClear()
  const {result} = renderHook(usePolicyDownload)
  await act(() => result.current.download({code: 'life'}))
  expect(jest.mocked(showToast).mock.calls).toEqual([
    ['Ошибка скачивания полиса, попробуйте позже', {design: 'danger'}],
  ])
  expect(result.current.downloading).toBeUndefined()
})
