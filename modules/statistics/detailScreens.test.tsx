/*
 * Runs the four statistics detail screens against a faked gateway and checks what a user sees,
 * what is saved and which analytics events go out. Every test opens a screen through one helper,
 * which renders it on the app's real query cache and waits for the requests to settle. That cache
 * and the default store outlive a test, so the profile is set before each one and the cache is
 * cleared after it.
 */
import {QueryClientProvider} from '@tanstack/react-query'
import {act, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import type {ComponentType} from 'react'
import {ProfileService, profileAtom} from '~/entities/ke-profile-entity'
import {fakeGateway, noNetwork, settle, tap} from '~/entities/payment/testing/renderOffer'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {ProfileStatsBidsEfficiencyScreen} from './efficiency/ProfileStatsBidsEfficiencyScreen'
import {ProfileStatsResponsesScreen} from './responses/ProfileStatsResponsesScreen'
import {useProfileStatsProfilesInfoQuery} from './responses/responses.generated'
import {ProfileStatsTmlLevelsScreen} from './tariff/ProfileStatsTmlLevelsScreen'
import {ProfileStatsTmlScreen} from './tariff/ProfileStatsTmlScreen'

let events: ReturnType<typeof recordEvents>

beforeEach(() => {
  jest.useFakeTimers()
  // Recorded anew for each test, so the exact lists of event names below hold nothing from an
  // earlier one.
  events = recordEvents()
  getDefaultStore().set(profileAtom, {id: '1'} as never)
})
afterEach(() => {
  // Without this the next test could find the answers of this one and show them before its own
  // gateway is asked.
  queryCache.clear()
  jest.restoreAllMocks()
})

/**
 * Uses the shared cache and not a fresh client, so that a test can seed it beforehand or open a
 * screen twice on the same data.
 */
async function open(Screen: ComponentType) {
  const view = renderInKit(
    <QueryClientProvider client={queryCache}>
      <Screen />
    </QueryClientProvider>,
  )
  await settle()
  return view
}

test.each([
  ProfileStatsBidsEfficiencyScreen,
  ProfileStatsResponsesScreen,
  ProfileStatsTmlScreen,
  ProfileStatsTmlLevelsScreen,
])('%p, when nothing could be loaded, says so and asks again', async Screen => {
  fakeGateway({})
  await open(Screen)
  // Counted after the first load has settled, so that only requests caused by the tap can raise
  // the number.
  const asked = jest.mocked(gqlClient.request).mock.calls.length
  await tap(screen.getByText('Обновить'))
  expect(jest.mocked(gqlClient.request).mock.calls.length).toBeGreaterThan(asked)
})

test.each([
  [ProfileStatsBidsEfficiencyScreen, 'keProfileStatsBidEfficiency'],
  [ProfileStatsResponsesScreen, 'KeProfileStatsResponses'],
  [ProfileStatsTmlScreen, 'KeProfileStatsTml'],
  [ProfileStatsTmlLevelsScreen, 'KeProfileStatsTmlLevels'],
])('%p stays empty for a specialist who has nothing to see there yet', async (Screen, operation) => {
  const answer = jest.fn(() => ({}))
  fakeGateway({[operation]: answer})
  const view = await open(Screen)
  // Shows that the emptiness below comes from an empty answer and not from a request that was
  // never made.
  expect(answer).toHaveBeenCalled()
  expect(view.container.textContent).toBe('')
})

describe('offers', () => {
  // The rate and the average time are null, as for someone with too few answers, while the two
  // offer counts reappear in the analytics check further down.
  const RESPONSES = {
    keProfileStatsResponses: {
      responses: {responseRate: {value: null, state: null}, averageTime: null},
      offersCount: {value: [1, 4]},
    },
  }
  const info = (isOn: boolean, visibilityToggleIsEnable = true) => ({
    profiles: [
      {visibility: isOn ? 'PROFILE_VISIBILITY_ON' : 'PROFILE_VISIBILITY_OFF', visibilityToggleIsEnable},
    ],
  })

  function setUp(isOn: boolean) {
    // Handed out as a mock, so a test can change what the server tells between the opening and the
    // reading that follows a save.
    const read = jest.fn<unknown, []>(() => info(isOn))
    fakeGateway({KeProfileStatsResponses: () => RESPONSES, ProfileStatsProfilesInfo: read})
    return {read, save: jest.spyOn(ProfileService, 'saveSettingsToggleState').mockResolvedValue({})}
  }

  const toggle = () => screen.getByRole('switch')
  // The switch and the warning are read together, because they must agree whenever a state has
  // settled.
  const shown = () => ({
    isOn: toggle().getAttribute('aria-checked') === 'true',
    hasWarning: !!screen.queryByText(/Вы отключили/),
  })

  // In each row wasOn is the state at opening and reread is the answer after the save. The third
  // row saves without an error, yet the server still says off, so the switch returns to off. In
  // the last row the reading fails, and the switch keeps its earlier state, on.
  test.each([
    {road: 'turned on', wasOn: false, reread: () => info(true), isOn: true, hasWarning: false},
    {road: 'turned off', wasOn: true, reread: () => info(false), isOn: false, hasWarning: false},
    {road: 'refused quietly', wasOn: false, reread: () => info(false), isOn: false, hasWarning: true},
    {road: 'saved and not read again', wasOn: true, reread: noNetwork, isOn: true, hasWarning: false},
  ])('$road: the switch ends as the server last told', async ({wasOn, reread, isOn, hasWarning}) => {
    const {read, save} = setUp(wasOn)
    await open(ProfileStatsResponsesScreen)
    expect(shown()).toEqual({isOn: wasOn, hasWarning: !wasOn})

    // Changed only after the opening, so the first reading still gives wasOn.
    read.mockImplementation(reread)
    await tap(toggle())
    expect(save.mock.calls).toEqual([['viz', !wasOn]])
    expect(shown()).toEqual({isOn, hasWarning})
    // The type of interaction tells what the user tried, the state what came of it: after a quiet
    // refusal they are turnOn and off.
    expect(events.paramsOf('WidgetInteracted')).toMatchObject([
      {widget_state: isOn ? 'on' : 'off', interaction_type: wasOn ? 'turnOff' : 'turnOn'},
    ])
  })

  test('the switch moves at once, takes no second tap, and goes back when the save fails', async () => {
    const {save} = setUp(true)
    // Holds the save open, so that the state between the tap and the answer can be looked at.
    const saving = createManageablePromise<never>()
    save.mockReturnValueOnce(saving.promise)
    await open(ProfileStatsResponsesScreen)
    await tap(toggle())
    await tap(toggle())
    expect(shown().isOn).toBe(false)
    // The second tap came while the save was pending and must not start another.
    expect(save).toHaveBeenCalledTimes(1)

    await act(async () => saving.rej(new Error('Network request failed')))
    expect(shown().isOn).toBe(true)
    expect(events.names()).not.toContain('WidgetInteracted')
    // The failure has to release the switch as well; a lock left behind would swallow this tap.
    await tap(toggle())
    expect(save).toHaveBeenCalledTimes(2)
  })

  test('a save whose answer was lost still ends as the server has it', async () => {
    const {read, save} = setUp(false)
    await open(ProfileStatsResponsesScreen)
    // The save rejects although the server has taken it, so only the reading afterwards can tell
    // that the setting is on.
    save.mockImplementation(noNetwork)
    read.mockReturnValue(info(true))
    await tap(toggle())
    expect(shown()).toEqual({isOn: true, hasWarning: false})
  })

  test.each([true, false])('a fresh answer (on: %s) replaces the opposite one from the cache', async isOn => {
    setUp(isOn)
    // The time of 1 ms after the epoch makes the entry long stale, so the screen asks again
    // instead of trusting it.
    queryCache.setQueryData(useProfileStatsProfilesInfoQuery.getKey({id: '1'}), info(!isOn), {updatedAt: 1})
    await open(ProfileStatsResponsesScreen)
    expect(shown()).toEqual({isOn, hasWarning: !isOn})
  })

  // The first answer forbids the toggle, the second never arrives; both must leave the tap without
  // effect.
  test.each([() => info(true, false), noNetwork])(
    'without a known permission nothing is saved',
    async answer => {
      const {read, save} = setUp(true)
      read.mockImplementation(answer)
      await open(ProfileStatsResponsesScreen)
      await tap(toggle())
      expect(save).not.toHaveBeenCalled()
    },
  )

  test('the opening is reported when the setting is known', async () => {
    const setting = createManageablePromise<object>()
    setUp(false).read.mockReturnValue(setting.promise)
    await open(ProfileStatsResponsesScreen)
    // The state of the setting is part of the events, so none may go out while it is still
    // unknown.
    expect(events.names()).toEqual([])

    setting.res(info(false))
    await settle()
    expect(events.names()).toEqual(['ScreenVisited', 'WidgetShown', 'WidgetShown'])
    // The extra state is compared as text, so the order of its keys counts too. Its last_month of
    // 4 is the last of the offer counts 1 and 4.
    expect(events.paramsOf('WidgetShown')).toMatchObject([
      {widget_state: 'disabled', widget_state_extra: '{"listings_enabled":false}'},
      {widget_state: '', widget_state_extra: '{"last_month":4,"history":[1,4],"listings_enabled":false}'},
    ])
  })
})

describe('bid efficiency', () => {
  function answerWith(efficiency: object) {
    // The spread comes last, so a test's own diagram replaces the default one whole.
    const load = jest.fn(() => ({keProfileStatsBidEfficiency: {diagram: {type: 'PROGRESS'}, ...efficiency}}))
    fakeGateway({keProfileStatsBidEfficiency: load})
    return load
  }
  const range = (efficiencyValue: number | null, leftLimit = 20, rightLimit = 40) => ({
    type: 'RANGE',
    efficiencyValue,
    averageEfficiency: {leftLimit, rightLimit},
  })

  // The last column counts the children of the bar. Progress without a reference falls back to 10
  // segments; a range has 3 intervals; limits and value all at zero leave one plain bar with no
  // children; and a null value draws no bar, hence undefined.
  test.each([
    [{type: 'PROGRESS', currentBidCount: 4, referenceBidCount: null}, 'Вы отправили 4 из 10 откликов', 10],
    [range(12.34), '12,3%20%40%', 3],
    [range(0), '0%20%40%', 3],
    [range(0, 0, 0), '', 0],
    [range(null), '', undefined],
  ])('%j reads "%s"', async (diagram, text, pieces) => {
    answerWith({diagram})
    await open(ProfileStatsBidsEfficiencyScreen)
    expect(screen.getByTestId('profile_stats_bids_efficiency_diagram_view').textContent).toBe(text)
    expect(screen.queryByTestId(/^efficiency_/)?.childElementCount).toBe(pieces)
  })

  // Each description carries its place in the answer. Place 1 is personal and comes first, 0 and 2
  // keep their order, and 3 has an unknown type and is dropped.
  test.each([
    [['DEFAULT', 'PERSONAL', 'DEFAULT', 'OTHER'], 'Советы 1 0 2'],
    [['OTHER'], undefined],
  ])('tips of the types %j', async (types, text) => {
    answerWith({tipsTitle: 'Советы', tips: types.map((type, place) => ({type, description: ` ${place}`}))})
    await open(ProfileStatsBidsEfficiencyScreen)
    expect(screen.queryByTestId('profile_stats_tips_view')?.textContent).toBe(text)
  })

  test('closing asks nothing, and the next opening shows nothing old', async () => {
    const load = answerWith({alert: {title: 'Внимание'}})
    const view = await open(ProfileStatsBidsEfficiencyScreen)
    view.unmount()
    await settle()
    expect(load).toHaveBeenCalledTimes(1)

    // This request never ends, so an old alert on the second opening could come only from the
    // cache.
    load.mockReturnValue(new Promise(() => {}) as never)
    await open(ProfileStatsBidsEfficiencyScreen)
    expect(screen.queryByText('Внимание')).toBeNull()
    expect(events.names()).toEqual(['ProfileStatsEfficiencyShow', 'WidgetShown'])
  })
})
