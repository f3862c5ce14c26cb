/*
 * Checks on which systems the open keyboard lifts the frame, on both sides of the Android bound:
 * 28 lifts, 29 doesn't.
 */
import {screen} from '@testing-library/react'
import {Text} from 'react-native'
import {os} from '~/platform/os'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {WebPageFrame} from './WebPageFrame'

const mockFrames = {openHeight: {value: 300}, progress: {value: 1}}
jest.mock('~/platform/keyboard/frames', () => ({useKeyboardFrames: () => mockFrames}))

test.each([
  ['android', 28, true],
  ['android', 29, false],
  ['ios', '18.2', false],
] as const)('on %s %s the open keyboard lifts a web page: %s', (name, version, isLifted) => {
  // Replaced before rendering, since the frame reads `os` as it renders.
  jest.replaceProperty(os, 'name', name)
  jest.replaceProperty(os, 'version', version)
  const {container} = renderInKit(
    <WebPageFrame>
      <Text>страница</Text>
    </WebPageFrame>,
  )
  // The text's direct parent is taken for the lifted view; an element put between them would be
  // measured instead.
  const frame = screen.getByText('страница').parentElement ?? container
  expect(getComputedStyle(frame).paddingBottom !== '0px').toBe(isLifted)
})
