// No screen reaches this, only the gallery.
import {type PropsWithChildren, type ReactNode, useEffect, useState} from 'react'
import type {View} from 'react-native'
import Animated, {useAnimatedRef} from 'react-native-reanimated'
import {TouchableOpacity} from '~/platform/touch'
import {ContextMenuModalInner} from './ContextMenuModalInner'

interface Props extends PropsWithChildren {
  options: ReactNode
  /** Each change of it opens or closes the menu, without a call of `onOpenPress`. */
  isOpenExternal?: boolean
  /** The specialist opened or closed the menu. */
  onOpenPress: (isOpen: boolean) => void
  horizontalPosition?: 'left' | 'right'
  hitRadius?: number
}

/** A press on the children opens a dark box of options under them. */
export function ContextMenuModal({
  options,
  isOpenExternal = false,
  onOpenPress,
  horizontalPosition = 'right',
  hitRadius,
  children,
}: Props) {
  const anchor = useAnimatedRef<View>()
  const [isOpen, setOpen] = useState(isOpenExternal)
  useEffect(() => setOpen(isOpenExternal), [isOpenExternal])

  function toggle() {
    setOpen(!isOpen)
    onOpenPress(!isOpen)
  }

  return (
    <>
      <Animated.View ref={anchor} collapsable={false}>
        <TouchableOpacity testID="context_menu_modal" hitSlop={hitRadius} onPress={toggle}>
          {children}
        </TouchableOpacity>
      </Animated.View>
      {isOpen && (
        <ContextMenuModalInner
          options={options}
          toggleButtonRef={anchor}
          horizontalPosition={horizontalPosition}
          onClose={toggle}
        />
      )}
    </>
  )
}
