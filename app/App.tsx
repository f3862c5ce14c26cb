import type {AppStore} from '@vandro/ke-common/store/types'
import {useLayoutEffect, useState} from 'react'
import {Provider as StoreProvider} from 'react-redux'
import {CodePushSplashScreen, useExpoUpdatesTelemetry} from '~/modules/updates'
import {useStatusBarStyle} from '~/shared/ui/uikit/hooks/useStatusBarStyle'
import {DefaultStatusBar} from '~/shared/ui/uikit-rke/layout/DefaultStatusBar'
import {Splash} from '~/shared/ui/uikit-rke/layout/Splash'
import {launchApp} from './launch/launchApp'
import {Navigation} from './navigation/Navigation'
import {LazyOverlays} from './overlays/LazyOverlays'
import {Providers} from './Providers'

/** The splash until the first stack is chosen, and then the app. */
export function App() {
  const [store, setStore] = useState<AppStore>()
  // Before the first frame, so that the requests of the first screen leave ahead of it.
  useLayoutEffect(() => launchApp(setStore), [])
  useExpoUpdatesTelemetry({enabled: true})
  useStatusBarStyle({barStyle: 'dark-content', animated: true})

  return (
    <>
      <DefaultStatusBar translucent />
      {store ? (
        <StoreProvider store={store}>
          <Providers>
            <Navigation />
            <LazyOverlays />
            <CodePushSplashScreen />
          </Providers>
        </StoreProvider>
      ) : (
        <Splash />
      )}
    </>
  )
}
