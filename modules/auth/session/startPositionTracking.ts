import {tryToStartGeoTracking} from '~/entities/geo'
import {nativeConfigurator} from '~/platform/nativeConfigurator'

/** On iOS the script reports the position. On Android a native part would, and there is none yet. */
export function startPositionTracking() {
  void tryToStartGeoTracking()
  nativeConfigurator.setBackgroundLocationEnabled(true)
}
