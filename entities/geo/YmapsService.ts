import {logger} from '@vandro/ke-logger'
import {createManageablePromise, noop} from '@vandro/utils'
import type {MapKit} from '~/platform/map/contract'

type SuggestService = Pick<MapKit, 'suggest' | 'resetSuggest'>

export interface GeoSuggestion {
  /** The address itself. */
  value: string
  /** The second line, such as the city; empty when there is none. */
  displayName: string
}

const SESSION_LIFE_MS = 60_000

const service = createManageablePromise<SuggestService>()
let sessionEnd: ReturnType<typeof setTimeout> | undefined

/** Suggests addresses. Its requests wait until start-up has made the map kit ready. */
export const YmapsService = {
  init: (suggestService: SuggestService) => service.res(suggestService),

  async getSuggestions(text: string): Promise<GeoSuggestion[]> {
    clearTimeout(sessionEnd)
    sessionEnd = setTimeout(
      () => service.promise.then(kit => kit.resetSuggest()).catch(noop),
      SESSION_LIFE_MS,
    )
    try {
      const items = await (await service.promise).suggest(text)
      return items.map(({title, subtitle}) => ({value: title, displayName: subtitle ?? ''}))
    } catch (error) {
      logger.error(
        {
          tags: ['YandexMap'],
          error,
          msgData: {request: text},
          event: {action: 'YmapsService.getSuggestions'},
        },
        'YandexSuggest: Failed get suggestions from YandexMapKit',
      )
      throw error
    }
  },
}

/** A comparison that puts the suggestions which name the region first, and leaves the order otherwise. */
export function createSortFunctionByRegion(region: string) {
  const isInRegion = ({value, displayName}: GeoSuggestion) =>
    [value, displayName].some(text => text.toLowerCase().includes(region.toLowerCase()))
  return (a: GeoSuggestion, b: GeoSuggestion) => Number(isInRegion(b)) - Number(isInRegion(a))
}
