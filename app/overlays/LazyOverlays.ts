import {lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {afterFirstScreen} from '@vandro/rke-navigation/afterFirstScreen'
import {OverlaysLoadFailure} from './OverlaysLoadFailure'

/** What they are to show waits in the store until they are there. */
async function loadOverlays() {
  await afterFirstScreen()
  return (await import('./Overlays')).Overlays
}

export const LazyOverlays = lazyComponent(loadOverlays, {Failure: OverlaysLoadFailure})
