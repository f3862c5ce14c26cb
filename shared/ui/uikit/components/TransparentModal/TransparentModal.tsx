import {Modal, type ModalProps, StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

/** A system window over the whole screen, bars included. Gestures need a root of their own in it. */
export function TransparentModal({children, ...modalProps}: ModalProps) {
  return (
    <Modal transparent statusBarTranslucent navigationBarTranslucent animationType="none" {...modalProps}>
      <GestureHandlerRootView style={styles.root}>{children}</GestureHandlerRootView>
    </Modal>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
