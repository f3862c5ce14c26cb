import {PortalProvider} from '@gorhom/portal'
import type {PropsWithChildren} from 'react'
import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {ToastController} from '~/shared/ui/uikit/components/Toast/ToastController'
import {WindowAdditionalInsetsProvider} from '~/shared/ui/uikit/insets/WindowAdditionalInsetsProvider'
import {ThemeProvider} from '~/shared/ui/uikit/theme/ThemeProvider'

/** What the kits need around them when they are shown without the app. */
export function GalleryProviders({children}: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.root}>
      <WindowAdditionalInsetsProvider>
        <ThemeProvider>
          <PortalProvider>{children}</PortalProvider>
          <ToastController />
        </ThemeProvider>
      </WindowAdditionalInsetsProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
