/*
 * Checks how the popup changes its texts and how it goes away, by rendering it again with other
 * error states under fake timers. The pointer events tell whether it is leaving, as it is still in
 * the document then.
 */
import {act, screen} from '@testing-library/react'
import {renderInKit} from '../../testing/renderInKit'
import {PermissionError} from './PermissionError'
import {PermissionPopup} from './PermissionPopup'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const popup = (kind: keyof typeof PermissionError) => (
  <PermissionPopup errorState={PermissionError[kind]} onAllow={() => {}} onDismiss={() => {}} />
)
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
/** A window that fades out takes no more touches. */
const takesTouches = () =>
  getComputedStyle(
    screen.getByTestId('popupContainer').closest('[aria-modal]')?.parentElement?.parentElement ??
      document.body,
  ).pointerEvents !== 'none'

test('switches its texts at once, and lingers with the last ones for half a second', async () => {
  const {rerender} = renderInKit(popup('none'))
  expect(screen.queryByTestId('popupContainer')).toBeNull()
  rerender(popup('gallery'))
  rerender(popup('camera'))

  // The texts passed from here on are empty, so finding the camera title at the end proves that
  // the popup kept its own.
  rerender(popup('none'))
  await pass(499)
  expect(takesTouches()).toBe(true)
  await pass(1)
  expect(takesTouches()).toBe(false)
  expect(screen.getByText('Разрешите доступ к камере')).toBeTruthy()
})

test('shown again while it lingers, it stays', async () => {
  const {rerender} = renderInKit(popup('docs'))
  rerender(popup('none'))
  // This is within the half second, so showing the popup again has to call off the pending fade.
  await pass(300)
  rerender(popup('docs'))
  await pass(1000)
  expect(takesTouches()).toBe(true)
})
