/*
 * Drives the sheet through opening, closing, hiding and the back button, and checks where it comes
 * to rest and which callbacks it calls. mountSheet renders it visible, logs the callbacks in
 * `told` and takes the animated position out of the context. The sheet opens at the layout that
 * `measure` fakes, so a test has to call it before time can move anything. Position 0 is open and
 * HEIGHT is closed.
 */
import {PortalProvider} from '@gorhom/portal'
import {act, screen} from '@testing-library/react'
import {createRef} from 'react'
import type {SharedValue} from 'react-native-reanimated'
import {back, backHand} from '~/platform/back/index.web'
import {layOut} from '../../testing/layOut'
import {renderInKit} from '../../testing/renderInKit'
import {MicroBottomSheetAsModal, type MicroBottomSheetAsModalProps} from './MicroBottomSheetAsModal'
import {MicroBottomSheetContext} from './MicroBottomSheetContext'
import type {MicroBottomSheetRef} from './types'

const HEIGHT = 300

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

/**
 * The default second is meant to outlast a whole opening or closing.
 */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms))

/**
 * `props` are spread after the defaults, so a test can replace any of them, the callbacks
 * included.
 */
function mountSheet(props: Partial<MicroBottomSheetAsModalProps> = {}) {
  const ref = createRef<MicroBottomSheetRef>()
  const told: string[] = []
  let position: SharedValue<number> | undefined
  const sheet = (isVisible: boolean) => (
    <PortalProvider>
      <MicroBottomSheetAsModal
        ref={ref}
        type="contentHeight"
        isVisible={isVisible}
        onOpened={() => told.push('opened')}
        onClosed={() => told.push('closed')}
        {...props}
      >
        <MicroBottomSheetContext.Consumer>
          {context => {
            // The context can be read only while rendering, so the shared value is kept here and
            // its number is read later.
            position = context?.animatedPosition
            return null
          }}
        </MicroBottomSheetContext.Consumer>
      </MicroBottomSheetAsModal>
    </PortalProvider>
  )
  const {rerender} = renderInKit(sheet(true))
  return {
    told,
    open: () => ref.current?.open(),
    close: () => ref.current?.close(),
    // Goes through the `isVisible` prop, where `close` goes through the ref.
    hide: () => rerender(sheet(false)),
    measure: () => layOut(screen.getByTestId('modal_header'), {width: 400, height: HEIGHT}),
    position: () => position?.value,
  }
}

test('opens at its first layout, and tells of each opening and closing once', async () => {
  const sheet = mountSheet()
  sheet.measure()
  await pass()
  // The sheet is open by now, so this call must add nothing to `told`.
  sheet.open()
  await pass()
  expect([sheet.position(), sheet.told]).toEqual([0, ['opened']])

  // The second close comes 100 ms after the first, with the sheet still on its way, and the third
  // after it has come to rest.
  for (const ms of [100, 1000, 1000]) {
    sheet.close()
    await pass(ms)
  }
  expect([sheet.position(), sheet.told]).toEqual([HEIGHT, ['opened', 'closed']])
})

test('quick presses of the back button leave a closing sheet on its way', async () => {
  const sheet = mountSheet()
  sheet.measure()
  await pass()
  // The presses take 500 ms in all and no further time is given, so a press that started the
  // closing over would hold back 'closed'.
  for (let press = 0; press < 5; press++) {
    backHand.back()
    await pass(100)
  }
  expect(sheet.told).toEqual(['opened', 'closed'])
})

test.each([
  ['contentHeight', false],
  ['fullHeight', false],
  ['contentHeight', true],
] as const)(
  'closed before its first layout, it never opens and tells of it once (%s, initiallyOpened: %s)',
  async (type, initiallyOpened) => {
    // Both closes come before the sheet knows its height. The layout that follows must neither
    // open it nor make it tell again.
    const sheet = mountSheet({type, initiallyOpened})
    sheet.close()
    sheet.close()
    sheet.measure()
    await pass()
    expect([sheet.position(), sheet.told]).toEqual([HEIGHT, ['closed']])
  },
)

// After the first millisecond the opening runs, but the sheet hasn't moved yet.
test.each([1, 100])('closed %d ms into its opening, it tells only of the closing', async ms => {
  const sheet = mountSheet()
  sheet.measure()
  await pass(ms)
  sheet.close()
  await pass()
  expect([sheet.position(), sheet.told]).toEqual([HEIGHT, ['closed']])
})

test('an initially opened sheet stands open without telling of it', async () => {
  const sheet = mountSheet({initiallyOpened: true})
  sheet.measure()
  // An animated opening is still running after 100 ms, as the test above relies on, so standing at
  // 0 after 50 ms means that the sheet skipped it.
  await pass(50)
  expect(sheet.position()).toBe(0)
  await pass()
  expect(sheet.told).toEqual([])
})

test('hidden while it opens, it is gone at once and tells nothing', async () => {
  const sheet = mountSheet()
  sheet.measure()
  await pass(100)
  sheet.hide()
  // Checked before any time passes, which rules out a closing animation. The second that follows
  // would bring out a late callback of the broken-off opening.
  expect(screen.queryByTestId('modal_header')).toBeNull()
  await pass()
  expect(sheet.told).toEqual([])
})

// With the gate shut the sheet stays open in both modes, but only in portal mode does the press go
// on to the navigator.
test.each([
  {modalMode: 'portal', gate: true, closes: true, goesOn: false},
  {modalMode: 'portal', gate: false, closes: false, goesOn: true},
  {modalMode: 'modal', gate: true, closes: true, goesOn: false},
  {modalMode: 'modal', gate: false, closes: false, goesOn: false},
] as const)('the back button: %o', async ({modalMode, gate, closes, goesOn}) => {
  // Subscribed before the sheet is mounted, like a screen that was there first.
  const navigator = jest.fn(() => true)
  const unsubscribe = back.subscribe(navigator)
  const sheet = mountSheet({modalMode, enableHardwareBackRef: {current: gate}})
  sheet.measure()
  await pass()

  backHand.back()
  await pass()
  // Comes before the check, so that a failing case doesn't leave its handler to the next one.
  unsubscribe()
  expect([sheet.told.includes('closed'), navigator.mock.calls.length > 0]).toEqual([closes, goesOn])
})
