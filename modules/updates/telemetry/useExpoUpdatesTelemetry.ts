import once from 'lodash/once'
import {useEffect} from 'react'
import {followLaunch} from './followLaunch'

/**
 * Android may give a living script a new screen. That is no new launch: followed again, the mark of an update that
 * this run has downloaded would be read as one that failed to start.
 */
const followThisLaunch = once(followLaunch)

/** Starts the telemetry of updates, which then lasts as long as the script. */
export function useExpoUpdatesTelemetry({enabled}: {enabled: boolean}) {
  useEffect(() => {
    if (enabled) void followThisLaunch()
  }, [enabled])
}
