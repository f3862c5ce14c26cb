import {appSources} from '../appSources'

let asking: Promise<string | undefined> | undefined

/**
 * The navigator answers one call at a time, so all records that want to know share one question: a burst of them would
 * else stand in line before the specialist's next tap.
 */
export function currentRouteName() {
  asking ??= appSources
    .getCurrentRoute()
    .then(route => route?.name)
    .finally(() => {
      asking = undefined
    })
  return asking
}
