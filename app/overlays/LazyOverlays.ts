import {lazyComponent} from '@vandro/ke-common/lazyComponent'
import {OverlaysLoadFailure} from './OverlaysLoadFailure'

export const LazyOverlays = lazyComponent(async () => (await import('./Overlays')).Overlays, {
  Failure: OverlaysLoadFailure,
})
