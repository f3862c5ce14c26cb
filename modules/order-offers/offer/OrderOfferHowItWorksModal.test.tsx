/*
 * Checks that the explanation sheet keeps its text when a refetch fails. It is mounted twice over
 * one query client, so the second mount starts with what the first one loaded.
 */
import {PortalProvider} from '@gorhom/portal'
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, screen} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {noop} from '@vandro/utils'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {OrderOfferHowItWorksModal} from './OrderOfferHowItWorksModal'

jest.mock('@vandro/network/gql/gqlRequest')

test('what was loaded once stays readable when it cannot be loaded again', async () => {
  const request = jest.fn().mockResolvedValueOnce({orderOfferHowItWorksModal: {title: 'Как это работает'}})
  // The first call gets the queued answer and every later one rejects.
  jest.mocked(gqlRequest).mockReturnValue(request.mockRejectedValue(new Error('Network request failed')))
  // With the default retries the failed query would wait between attempts and not reach its error
  // state in time.
  const cache = new QueryClient({defaultOptions: {queries: {retry: false}}})
  const show = () =>
    renderInKit(
      <QueryClientProvider client={cache}>
        <PortalProvider>
          <OrderOfferHowItWorksModal visible orderId="501" onClose={noop} />
        </PortalProvider>
      </QueryClientProvider>,
    )

  const {unmount} = show()
  await screen.findByText('Как это работает')
  unmount()
  show()
  await act(() => cache.refetchQueries())
  // The cache tells its readers a moment later.
  await act(() => new Promise(resolve => setTimeout(resolve, 10)))
  // Proves that the refetch did fail, so the text below comes from the cache.
  expect(cache.getQueryCache().getAll()[0]?.state.status).toBe('error')
  expect(screen.queryByText('Как это работает')).not.toBeNull()
})
