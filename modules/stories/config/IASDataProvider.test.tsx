/*
 * Checks how the provider loads the stories' configuration for a profile, hands it to the SDK and
 * replaces it on a reload. The network is mocked so that a test ends each load by its number, in
 * whatever order it likes. That lets the tests cover failures, overtaken reloads and a change of
 * account in the middle of a load.
 */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query'
import {act, renderHook, waitFor} from '@testing-library/react'
import {logger} from '@vandro/ke-logger'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {createManageablePromise} from '@vandro/utils'
import {permissionsHand} from '~/platform/permissions/index.web'
import {recordedCalls} from '~/platform/recorder'
import {IASDataProvider} from './IASDataProvider'
import {useIASReloader, useInAppStoriesAvailable, useInAppStoriesConfigs} from './StoriesConfigContext'
import {type StoriesDataQuery, useStoriesDataQuery} from './stories.generated'

const dataOf = (name: string) => ({storiesPlaceholders: {placeholders: [{key: 'name', value: name}]}})

/**
 * Mounts the three hooks under the provider and returns the handles of the test. An empty profile
 * id stands for nobody signed in.
 */
function mountProvider(firstProfileId: string, storiesAvailable = true) {
  const askAvailability = jest
    .spyOn(gqlClient, 'request')
    .mockClear()
    .mockResolvedValue({data: {storiesAvailable}} as never)
  // The place in this list is the number of the load: 0 for the first one asked for, 1 for the
  // next.
  const loads: ReturnType<typeof createManageablePromise<StoriesDataQuery>>[] = []
  const fetcher = jest
    .spyOn(useStoriesDataQuery, 'fetcher')
    .mockClear()
    .mockImplementation(() => {
      // Every call gets a promise of its own, which stays pending until end() settles it.
      const load = createManageablePromise<StoriesDataQuery>()
      loads.push(load)
      return () => load.promise
    })
  // Without retries a failed request becomes an error at once, where the default would try again
  // after a delay.
  const cache = new QueryClient({defaultOptions: {queries: {retry: false}}})
  // The wrapper reads this variable on each render, so signIn can change the account without
  // mounting the provider anew.
  let profileId = firstProfileId
  const {result, rerender} = renderHook(
    () => ({
      config: useInAppStoriesConfigs(),
      isAvailable: useInAppStoriesAvailable(),
      reload: useIASReloader(),
    }),
    {
      wrapper: ({children}) => (
        <QueryClientProvider client={cache}>
          <IASDataProvider profileId={profileId}>{children}</IASDataProvider>
        </QueryClientProvider>
      ),
    },
  )
  return {
    askAvailability,
    fetcher,
    cache,
    result,
    // A function, because result.current is replaced when the hooks render again.
    name: () => result.current.config?.storyManager.placeholders.name,
    reload: () => act(async () => result.current.reload()),
    signIn(id: string) {
      profileId = id
      rerender()
    },
    /** Ends the load with this number, once it has begun. */
    async end(number: number, outcome: StoriesDataQuery | Error) {
      await waitFor(() => expect(loads[number]).toBeDefined())
      await act(async () =>
        outcome instanceof Error ? loads[number]?.rej(outcome) : loads[number]?.res(outcome),
      )
    },
  }
}

test.each([
  ['denied', false],
  ['blocked', false],
  ['limited', true],
] as const)(
  'configures the SDK for the specialist, notifications being %s',
  async (status, hasNotificationPermission) => {
    permissionsHand.permission('notifications', status)
    const {fetcher, end} = mountProvider('marina')
    // The nulls and the tag without a value must drop out, and of two placeholders with one key
    // the later wins.
    await end(0, {
      storiesTags: [{tag: 'tutor'}, null, {tag: null}, {tag: 'moscow'}],
      storiesPlaceholders: {placeholders: [{key: 'name', value: 'М.'}, null, {key: 'name', value: 'Марина'}]},
    })

    expect(fetcher).toHaveBeenCalledWith({tagsInput: {hasNotificationPermission}})
    // The recorder may hold calls from before this test, so just the last two are compared: the
    // configuration first, then true.
    expect(
      recordedCalls('stories')
        .slice(-2)
        .map(({args}) => args),
    ).toEqual([
      [{userId: 'marina', tags: ['tutor', 'moscow'], placeholders: {name: 'Марина'}, lang: 'ru'}],
      [true],
    ])
  },
)

// Covers two gates: no profile means no question about availability, and an answer of false means
// no load, even when a reload is asked for.
test('nothing is asked while nobody is signed in, and nothing built for a specialist without stories', async () => {
  const {askAvailability, fetcher, cache, result, reload, signIn} = mountProvider('', false)
  await reload()
  expect(askAvailability).not.toHaveBeenCalled()

  signIn('marina')
  // The answer has to be in the cache first, or the reload would not be tested against a known
  // false.
  await waitFor(() => expect(cache.getQueryData(['StoriesAvailable', {}])).toBeDefined())
  await reload()
  expect(result.current.isAvailable).toBe(false)
  expect(fetcher).not.toHaveBeenCalled()
})

test('a reload brings the stories also after a start without network', async () => {
  const {askAvailability, cache, name, reload, signIn, end} = mountProvider('')
  // Set before the sign-in, which triggers the request. It fails one time, and the reload then
  // gets the usual answer of true.
  askAvailability.mockRejectedValueOnce(new Error('Network request failed'))
  signIn('marina')
  await waitFor(() => expect(cache.getQueryState(['StoriesAvailable', {}])?.status).toBe('error'))

  await reload()
  await end(0, dataOf('Марина'))
  expect(name()).toBe('Марина')
})

test('a failed reload keeps the configuration, and the next one replaces it', async () => {
  // Keeps the expected error out of the test's output and lets the message be checked.
  const logged = jest.spyOn(logger, 'error').mockImplementation()
  const {name, reload, end} = mountProvider('marina')
  await end(0, dataOf('Марина'))
  await reload()
  await end(1, new Error('No answer'))
  expect(name()).toBe('Марина')
  expect(logged).toHaveBeenCalledWith(expect.anything(), 'Stories. Error while setting ias config.')

  await reload()
  await end(2, dataOf('Мария'))
  expect(name()).toBe('Мария')
})

test('a reload that was overtaken by the next one changes nothing', async () => {
  const {name, reload, end} = mountProvider('marina')
  await end(0, dataOf('Марина'))
  await reload()
  await reload()
  // The newer reload ends first, and the late answer of load 1 must not overwrite it.
  await end(2, dataOf('Мария'))
  await end(1, dataOf('Марина'))
  expect(name()).toBe('Мария')
})

// The reload comes while load 0 is pending, and the single call of the fetcher shows that no
// second load was begun.
test('a reload that is asked for before the first answer is answered by that', async () => {
  const {name, reload, end, fetcher} = mountProvider('marina')
  await reload()
  await end(0, dataOf('Марина'))
  expect([name(), fetcher.mock.calls.length]).toEqual(['Марина', 1])
})

// Loads 1 and 2 are marina's reloads, still pending at the change of account, and load 3 is
// andrey's first.
test("the next account never gets the previous one's stories", async () => {
  const {name, reload, signIn, end} = mountProvider('marina')
  await end(0, dataOf('Марина'))
  await reload()
  await reload()
  signIn('andrey')
  // Checked right after the change, before any answer: the old configuration must be gone by then.
  expect(name()).toBeUndefined()

  // One of the old answers arrives before andrey's own and the other after it, and neither may
  // show.
  await end(1, dataOf('Марина'))
  expect(name()).toBeUndefined()
  await end(3, dataOf('Андрей'))
  await end(2, dataOf('Марина'))
  expect(name()).toBe('Андрей')
})
