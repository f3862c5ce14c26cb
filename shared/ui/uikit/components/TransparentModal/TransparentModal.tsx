import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {type ModalProps, StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {Window} from '~/platform/window'
import {InsetsOfWindow} from '../../insets/InsetsTaken'
import {PhotosOnTheWay} from '../ImagePickers/PhotosOnTheWay'

/**
 * A system window over the whole screen, bars included. Gestures need a root of their own in it.
 * It goes while another screen lies over its own, and its children are mounted anew when it returns.
 */
export function TransparentModal({visible = true, children, ...modalProps}: ModalProps) {
  const isCovered = useIsScreenCovered(visible)
  return (
    <Window
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      {...modalProps}
      visible={visible && !isCovered}
    >
      <GestureHandlerRootView style={styles.root}>
        <InsetsOfWindow>{children}</InsetsOfWindow>
        <PhotosOnTheWay />
      </GestureHandlerRootView>
    </Window>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
