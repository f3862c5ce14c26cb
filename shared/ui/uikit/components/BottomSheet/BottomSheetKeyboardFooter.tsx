// No screen reaches this, only the gallery.
import {BottomSheetFooter} from '@gorhom/bottom-sheet'
import {type ComponentProps, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import {useKeyboard} from '../../keyboard/useKeyboard'

/** A footer that steps aside while the keyboard is up. */
export function BottomSheetKeyboardFooter(props: ComponentProps<typeof BottomSheetFooter>) {
  const [isShown, setShown] = useState(() => !keyboard.isShown())
  useKeyboard({onShowCallback: () => setShown(false), onHideCallback: () => setShown(true)})
  return isShown ? <BottomSheetFooter {...props} /> : null
}
