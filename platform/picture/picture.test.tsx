/*
 * Tests loading, measuring and failing without a network. `standInForImages` replaces the
 * browser's `Image` with a class that answers every `src` from a timer, and fake timers decide
 * when that happens. The light picture's test needs no such answer and fires the error at the
 * element itself.
 */
import {act, fireEvent, render, screen} from '@testing-library/react'
import {Picture, picture} from '.'
import {LightPicture} from './LightPicture'

const BrowserImage = window.Image

/** A browser's picture that is missing, or has a size. */
function standInForImages(size?: {width: number; height: number}) {
  const asked: string[] = []
  window.Image = class {
    onload?: () => void
    onerror?: () => void
    naturalWidth = size?.width
    naturalHeight = size?.height
    set src(address: string) {
      asked.push(address)
      // Answers later, as a browser does, so handlers that are set after `src` are still called.
      setTimeout(() => (size ? this.onload?.() : this.onerror?.()))
    }
  } as unknown as typeof Image
  // The list goes on growing as addresses are asked for.
  return asked
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => {
  window.Image = BrowserImage
})

test('a missing picture is asked for once, though its handler is a new function at every draw', () => {
  const asked = standInForImages()
  const onError = jest.fn()
  const draw = () => <Picture source={{uri: '/missing.png'}} onError={() => onError()} />
  const {rerender} = render(draw())
  act(() => jest.runAllTimers())
  // Brings a new `onError` with the same address, which must not start a second request.
  rerender(draw())
  act(() => jest.runAllTimers())
  expect(asked).toEqual(['/missing.png'])
  expect(onError).toHaveBeenCalledTimes(1)
})

test('the natural size, or a failure', async () => {
  standInForImages({width: 600, height: 1600})
  const size = picture.getSize('/long.png')
  jest.advanceTimersByTime(100)
  await expect(size).resolves.toEqual({width: 600, height: 1600})

  standInForImages()
  const failure = picture.getSize('/missing.png')
  jest.runOnlyPendingTimers()
  await expect(failure).rejects.toThrow('/missing.png')
})

test('a light picture that is missing leaves an empty box', () => {
  const onError = jest.fn()
  render(<LightPicture source={{uri: '/missing.png'}} resizeMode="contain" testID="icon" onError={onError} />)
  // The `img` gives way to a `span` with the same test ID, so the same query finds both.
  fireEvent.error(screen.getByTestId('icon'))
  expect(screen.getByTestId('icon').tagName).toBe('SPAN')
  expect(onError).toHaveBeenCalledTimes(1)
})
