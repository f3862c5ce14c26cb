import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {type PropsWithChildren, use} from 'react'
import {Provider as StoreProvider} from 'react-redux'
import {Providers} from '../Providers'

/** The kits are shown without the app, but with all that the app puts around them. */
export function GalleryProviders({children}: PropsWithChildren) {
  return (
    <StoreProvider store={use(getAppStore())}>
      <Providers>{children}</Providers>
    </StoreProvider>
  )
}
