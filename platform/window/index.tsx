import {createContext, use, useLayoutEffect, useState} from 'react'
import {Animated, Modal, type ModalProps, StyleSheet} from 'react-native'
import {os} from '../os'
import type {Window as Contract, OverApp} from './contract'
import {type Entry, FADING_MS, pile} from './pile'

const Beneath = createContext<Entry | undefined>(undefined)

function useEntry(motion: Entry['motion']) {
  const beneath = use(Beneath)
  const [isShown, setShown] = useState(false)
  const [opacity] = useState(() => new Animated.Value(motion === 'fade' ? 0 : 1))
  const [entry] = useState<Entry>(() => ({beneath, motion, isWanted: false, isShown: false, show}))
  useLayoutEffect(() => pile.add(entry), [entry])

  function show(isIt: boolean) {
    if (motion !== 'fade') return setShown(isIt)
    // The window is there before it fades in, and until it has faded out.
    if (isIt) setShown(true)
    const fading = {toValue: Number(isIt), duration: FADING_MS, useNativeDriver: true}
    Animated.timing(opacity, fading).start(() => setShown(isIt))
  }
  return {entry, isShown, opacity}
}

/** It fades by itself: a screen may go at any time, and the system couldn't close a window that it is still fading in. */
function WaitingWindow({visible = true, animationType = 'none', children, ...props}: ModalProps) {
  const {entry, isShown, opacity} = useEntry(animationType)
  useLayoutEffect(() => pile.want(entry, visible), [entry, visible])
  return (
    <Modal {...props} animationType={animationType === 'slide' ? 'slide' : 'none'} visible={isShown}>
      <Beneath value={entry}>
        <Animated.View style={[styles.fill, {opacity}]}>{children}</Animated.View>
      </Beneath>
    </Modal>
  )
}

export const Window: Contract = os.select<Contract>({android: Modal, ios: WaitingWindow})
export const overApp: OverApp = os.select({android: open => open(), ios: pile.visit})

const styles = StyleSheet.create({fill: {flex: 1}})
