/*
 * Renders the view at fixed points of the keyboard's rise and compares the bottom padding that
 * results.
 */
import {screen} from '@testing-library/react'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {KeyboardAvoidingView} from './KeyboardAvoidingView'

const mockFrames = {openHeight: {value: 300}, progress: {value: 0}}
jest.mock('~/platform/keyboard/frames', () => ({useKeyboardFrames: () => mockFrames}))

// The window's bottom inset is 16.
test.each([
  ['closed', 0, {}, '0px'],
  ['half open', 0.5, {}, '146px'],
  ['open', 1, {}, '292px'],
  ['open, when switched off', 1, {enabled: false}, '0px'],
  ['open, without a behaviour', 1, {behavior: undefined}, '5px'],
])('the lift with the keyboard %s', (_, progress, props, padding) => {
  // Set before rendering, because the lift is computed from it: (300 + 8 - 16) × 1 = 292, and at
  // 0.5 it is 146. Switched off, the lift's 0 still replaces the style's 5.
  mockFrames.progress.value = progress
  renderInKit(
    <KeyboardAvoidingView
      testID="view"
      behavior="padding"
      keyboardVerticalOffset={8}
      style={{paddingBottom: 5}}
      {...props}
    />,
  )
  expect(getComputedStyle(screen.getByTestId('view')).paddingBottom).toBe(padding)
})
