import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {useKeyboard} from '~/shared/ui/uikit/keyboard/useKeyboard'

interface Props extends PropsWithChildren {
  isModalSwipeable: boolean
}

/**
 * For the content of a scroll view in a `BottomModal`. A modal that can be swiped holds every touch that nobody
 * takes, and a phone scrolls nothing inside the view that holds a touch: so the content takes it first.
 */
export function ScrolledContent({isModalSwipeable, children}: Props) {
  // While the keyboard is up the scroll view takes the touch itself, to hide the keyboard at a tap.
  const {shown: isKeyboardUp} = useKeyboard()
  return (
    <View style={styles.content} onStartShouldSetResponder={() => isModalSwipeable && !isKeyboardUp.get()}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({content: {flexGrow: 1}})
