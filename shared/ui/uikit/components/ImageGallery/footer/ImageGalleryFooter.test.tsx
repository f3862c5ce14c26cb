/*
 * Replaces the platform's line reports with listeners that the test calls by hand, to play a
 * report that arrives after the description has been cut.
 */
import {act, screen} from '@testing-library/react'
import type {TextLine} from '~/platform/textLines/contract'
import {renderInKit} from '../../../testing/renderInKit'
import {ImageGalleryFooter} from './ImageGalleryFooter'

type Listener = (lines: TextLine[]) => void

/**
 * Each render adds its listeners, description before tags, so the first two belong to the first
 * render. Jest lets the mock factory use this variable because of its `mock` prefix.
 */
const mockListeners: Listener[] = []
jest.mock('~/platform/textLines', () => ({
  textLines: {
    report(listener: Listener) {
      mockListeners.push(listener)
      return {}
    },
  },
}))

const lines = (count: number) => Array(count).fill({text: 'Заменил смеситель ', width: 300})

test('a late report of the uncut description does not bring the tags back', () => {
  renderInKit(<ImageGalleryFooter description="Заменил смеситель на кухне" tags={['сантехника']} />)
  const [describe, tag] = mockListeners
  act(() => {
    describe?.(lines(5))
    tag?.(lines(1))
  })
  expect(screen.queryByText('Ещё')).not.toBeNull()
  // Two lines are not more than the kept two, so counting this report would show the tags.
  act(() => describe?.(lines(2)))
  expect(screen.queryByText('сантехника')).toBeNull()
})
