import {PortalProvider} from '@gorhom/portal'
import type {PropsWithChildren} from 'react'
import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'

/** What the kits need around them when they are shown without the app. */
export function GalleryProviders({children}: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.root}>
      <PortalProvider>{children}</PortalProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
