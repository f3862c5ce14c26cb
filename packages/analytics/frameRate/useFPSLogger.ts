import {useMount} from '@vandro/hooks'
import {useForegroundEffect} from '@vandro/utils-rn'
import {type OnMeasurements, syncFPSMeasurementsEnabled} from './syncFPSMeasurementsEnabled'

/** Follows the remote flag, at the mount and at each return to the foreground. The monitor outlives the component. */
export function useFPSLogger(onMeasurements: OnMeasurements) {
  const sync = () => void syncFPSMeasurementsEnabled(onMeasurements)
  useMount(sync)
  useForegroundEffect(sync)
}
