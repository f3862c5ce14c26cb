/*
 * Mounts the footer with the keyboard already up, then lowers the keyboard.
 */
import {act, render, screen} from '@testing-library/react'
import type {PropsWithChildren} from 'react'
import {Text} from 'react-native'
import {makeMutable} from 'react-native-reanimated'
import {keyboardHand} from '~/platform/keyboard/index.web'
import {BottomSheetKeyboardFooter} from './BottomSheetKeyboardFooter'

// The real footer needs a sheet around it; this one just renders its children.
jest.mock('@gorhom/bottom-sheet', () => ({BottomSheetFooter: ({children}: PropsWithChildren) => children}))

test('a footer that comes while the keyboard is up waits for it to go', () => {
  // Raised before the render, so no show event reaches the footer and its initial state has to
  // hide it.
  keyboardHand.keyboard(300)
  render(
    <BottomSheetKeyboardFooter animatedFooterPosition={makeMutable(0)}>
      <Text>Готово</Text>
    </BottomSheetKeyboardFooter>,
  )
  expect(screen.queryByText('Готово')).toBeNull()
  act(() => keyboardHand.keyboard(0))
  expect(screen.queryByText('Готово')).not.toBeNull()
})
