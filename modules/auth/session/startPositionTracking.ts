import {tryToStartGeoTracking} from '~/entities/geo'
import {nativeConfigurator} from '~/platform/nativeConfigurator'

/** The script reports the position on iOS, the native part on Android. */
export function startPositionTracking() {
  void tryToStartGeoTracking()
  nativeConfigurator.setBackgroundLocationEnabled(true)
}
