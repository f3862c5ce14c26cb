import {PortalProvider} from '@gorhom/portal'
import type {PropsWithChildren} from 'react'
import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {ActionSheetProvider} from '~/platform/actionSheet'
import {KeyboardProvider} from '~/platform/keyboard/frames'
import {ToastController} from '~/shared/ui/uikit/components/Toast/ToastController'
import {UIKitProvider} from '~/shared/ui/uikit/components/UIKitProvider/UIKitProvider'

/** What the kits need around them when they are shown without the app. */
export function GalleryProviders({children}: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.root}>
      <UIKitProvider>
        <KeyboardProvider>
          <ActionSheetProvider>
            <PortalProvider>{children}</PortalProvider>
          </ActionSheetProvider>
        </KeyboardProvider>
        <ToastController />
      </UIKitProvider>
    </GestureHandlerRootView>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
