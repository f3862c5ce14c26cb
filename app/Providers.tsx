import {PortalProvider} from '@gorhom/portal'
import {QueryClientProvider} from '@tanstack/react-query'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {loadUISettings} from '@vandro/ke-common/storage/uiSettings'
import {DomainEnum} from '@vandro/ke-logger'
import {gqlClient} from '@vandro/network/gql/gqlClient'
import {CommonApiHeaders} from '@vandro/network/headers/CommonApiHeaders'
import {HeadersProvider} from '@vandro/network/headers/HeadersProvider'
import {rtp} from '@vandro/network/rtp/rtp'
import {PortalsProvider} from '@vandro/rke-navigation/portals/PortalsProvider'
import {noop} from '@vandro/utils'
import {type PropsWithChildren, useEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import {ChatClientProvider, ChatContextMenuPortalProvider, initChatClient} from '~/libs/chat-widget'
import {ActionSheetProvider} from '~/platform/actionSheet'
import {KeyboardProvider} from '~/platform/keyboard/frames'
import {ScreenProvider} from '~/platform/screen'
import {SecondTapGuard} from '~/platform/secondTap'
import {ErrorBoundary} from '~/shared/errors'
import {PhotosOnTheWay} from '~/shared/ui/uikit/components/ImagePickers/PhotosOnTheWay'
import {ToastController} from '~/shared/ui/uikit/components/Toast/ToastController'
import {UIKitProvider} from '~/shared/ui/uikit/components/UIKitProvider/UIKitProvider'
import {IASDataProviderConnected} from './IASDataProviderConnected'

const chatClient = initChatClient(rtp, gqlClient)

/** All that a screen may count on above it, except the action store. */
export function Providers({children}: PropsWithChildren) {
  const isHighlightOn = useStoredHighlight()
  return (
    <ScreenProvider>
      <HeadersProvider>
        <PortalsProvider>
          <UIKitProvider gestureTypeProviderData="native" _internal_isHighlightOn={isHighlightOn}>
            <CommonApiHeaders>
              <KeyboardProvider>
                <QueryClientProvider client={queryCache}>
                  <GestureHandlerRootView style={styles.root}>
                    <SecondTapGuard>
                      <ErrorBoundary
                        domains={[DomainEnum.KE_TECH]}
                        errorMessage="Failed to draw the app"
                        screenName="App"
                      >
                        <IASDataProviderConnected>
                          <ActionSheetProvider>
                            <PortalProvider>
                              <ChatClientProvider client={chatClient}>
                                <ChatContextMenuPortalProvider>{children}</ChatContextMenuPortalProvider>
                              </ChatClientProvider>
                            </PortalProvider>
                          </ActionSheetProvider>
                        </IASDataProviderConnected>
                      </ErrorBoundary>
                      <ToastController />
                      <PhotosOnTheWay />
                    </SecondTapGuard>
                  </GestureHandlerRootView>
                </QueryClientProvider>
              </KeyboardProvider>
            </CommonApiHeaders>
          </UIKitProvider>
        </PortalsProvider>
      </HeadersProvider>
    </ScreenProvider>
  )
}

/** Read once: a developer's change of it shows at the next start. */
function useStoredHighlight() {
  const [isOn, setIsOn] = useState(false)
  useEffect(() => {
    loadUISettings().then(settings => setIsOn(Boolean(settings?.uikitHighlight)), noop)
  }, [])
  return isOn
}

const styles = StyleSheet.create({root: {flex: 1}})
