import {GeoPositionError} from '@vandro/utils-rn'
import {location} from '~/platform/location'
import {os} from '~/platform/os'
import {showToast} from '~/shared/ui/uikit'
import {type GeoPosition, type GeoPositionFailure, locationToGeoPosition} from './GeoPosition'

interface Request {
  onSuccess(position: GeoPosition): void
  onError(failure: GeoPositionFailure): void
}

/** May show the permission dialog; those who ask meanwhile share it and its answer. */
function createSearch(isWanted: boolean) {
  const waiting: Request[] = []
  let isRunning = false

  async function run() {
    isRunning = true
    try {
      if (await location.requestPermission(isWanted)) {
        const accuracy = os.select<'high' | 'balanced'>({android: 'high', ios: 'balanced'})
        const position = locationToGeoPosition(await location.getCurrentPosition(accuracy, isWanted))
        serveAll(({onSuccess}) => onSuccess(position))
      } else {
        serveAll(({onError}) =>
          onError({code: GeoPositionError.PERMISSION_DENIED, message: 'Permission denied'}),
        )
      }
    } catch (error) {
      const message = error instanceof Error ? error.message : String(error)
      serveAll(({onError}) => onError({code: GeoPositionError.POSITION_UNAVAILABLE, message}))
    } finally {
      isRunning = false
    }
  }

  /** Also those whom a callback adds. */
  function serveAll(serve: (request: Request) => void) {
    for (let next = waiting.shift(); next; next = waiting.shift()) serve(next)
  }

  return (request: Request) => {
    waiting.push(request)
    if (!isRunning) void run()
  }
}

const searchForPerson = createSearch(true)
const searchForMap = createSearch(false)

/**
 * The position, once. A map that merely opens doesn't want it as a person does who has pressed a button: it gets a recent
 * one, and bothers nobody.
 */
export function getCurrentGeoLocation(
  onSuccess: Request['onSuccess'],
  onError: Request['onError'],
  isWanted = true,
) {
  const search = isWanted ? searchForPerson : searchForMap
  search({onSuccess, onError})
}

export const LOST_POSITION_TEXT = 'Не удалось определить местоположение'

/** For whoever has pressed a button to see where they are. */
export const tellOfLostPosition = () => showToast(LOST_POSITION_TEXT, {design: 'danger'})
