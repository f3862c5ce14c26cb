import {usePersistCallback} from '@vandro/hooks'
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {type PropsWithChildren, useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {back} from '~/platform/back'
import {OUT_OF_SIGHT} from '../ui/uikit/components/MicroBottomSheet/constants'
import {KeyedPortal} from '../ui/uikit/layout/KeyedPortal'

interface Props extends PropsWithChildren {
  /** A press of the back button, while the children can be seen. */
  onBack(): void
}

/** Draws its children above all screens. While a push or a link has another screen over theirs, they wait unseen. */
export function AboveScreens({onBack, children}: Props) {
  const isCovered = useIsScreenCovered(true)
  const goBack = usePersistCallback(() => {
    onBack()
    return true
  })
  useEffect(() => (isCovered ? undefined : back.subscribe(goBack)), [isCovered, goBack])

  return (
    <KeyedPortal>
      <View
        aria-hidden={isCovered}
        style={[StyleSheet.absoluteFill, styles.layer, isCovered && OUT_OF_SIGHT]}
      >
        {children}
      </View>
    </KeyedPortal>
  )
}

const styles = StyleSheet.create({layer: {pointerEvents: 'box-none'}})
