/*
 * Mounts the banner wrapper over a mocked request and checks two things: whether the counter is on
 * screen and whether the hide flag reached storage. The online state, the storage and the jotai
 * store outlive a render, so they are set or cleaned for each case.
 */
import {onlineManager, QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, screen} from '@testing-library/react'
import {gqlRequest} from '@vandro/network/gql/gqlRequest'
import {getDefaultStore} from 'jotai'
import {type ProfileRecord, profileAtom} from '~/entities/ke-profile-entity'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {BidCounterBannerWrapper} from './BidCounterBanner'

jest.mock('@vandro/network/gql/gqlRequest')

const counter = {title: 'Ваши первые отклики', maxBidCount: 10, currentBidCount: 3}
/**
 * The mocked gqlRequest returns this function rather than a promise, so the answer arises when the
 * query calls it.
 */
const answering = (record: object | null) => async () => ({keProfileNewbieBidCounter: record})
const failing = () => Promise.reject(new Error('Broken'))

afterEach(() => {
  onlineManager.setOnline(true)
  localStorage.clear()
})

// The last three rows expect neither a counter nor a flag: a missing answer must not be taken for
// the end of the counter.
test.each([
  {when: 'it is running', answer: answering({counter}), isShown: true},
  {when: 'it is over', answer: answering({counter, isNeedHide: true}), isHiddenForGood: true},
  {when: 'the specialist has none', answer: answering(null), isHiddenForGood: true},
  {when: 'the profile is not known yet', answer: answering(null), id: ''},
  {when: 'the query waits for the network', answer: answering(null), isOnline: false},
  {when: 'the query fails', answer: failing},
])(
  'the counter when $when',
  async ({answer, id = '7', isOnline = true, isShown = false, isHiddenForGood = false}) => {
    jest.useFakeTimers()
    onlineManager.setOnline(isOnline)
    jest.mocked(gqlRequest).mockReturnValue(answer)
    getDefaultStore().set(profileAtom, {id} as ProfileRecord)

    // A fresh client keeps one case's cached answer from the next, and without retries a failing
    // query settles at once.
    renderInKit(
      <QueryClientProvider client={new QueryClient({defaultOptions: {queries: {retry: false}}})}>
        <BidCounterBannerWrapper />
      </QueryClientProvider>,
    )
    // The stored flag first, then the answer.
    await act(() => jest.advanceTimersByTimeAsync(10))
    await act(() => jest.advanceTimersByTimeAsync(10))

    expect(screen.queryByText('3 из 10') !== null).toBe(isShown)
    expect(localStorage.getItem('BID_COUNTER_NEED_HIDE_KEY') !== null).toBe(isHiddenForGood)
  },
)
