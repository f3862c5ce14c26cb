import {act, screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {FoldingFrame} from './FoldingFrame'

let mockTop = 300
jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  ...jest.requireActual('react-native-reanimated'),
  // Under Jest the engine measures nothing.
  measure: () => ({pageY: mockTop, height: 50}),
}))

test('an ad opens slowly before the eyes, and at once when it is scrolled past meanwhile', async () => {
  jest.useFakeTimers()
  jest.spyOn(document.documentElement, 'clientHeight', 'get').mockReturnValue(915)
  window.dispatchEvent(new Event('resize'))
  const heightAfter = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms))
    return Number.parseFloat(screen.getByTestId('board_ad_banner').style.height)
  }

  renderInKit(<FoldingFrame isOpen height={100} />)
  expect(await heightAfter(500)).toBeCloseTo(50, -1)
  mockTop = -200
  expect(await heightAfter(50)).toBe(100)
})
