import {createManageablePromise} from '@vandro/utils'
import type {MapKit} from '~/platform/map/contract'

type SuggestService = Pick<MapKit, 'suggest' | 'resetSuggest'>

const service = createManageablePromise<SuggestService>()

/** Suggests addresses. Its requests wait until start-up has made the map kit ready. */
export const YmapsService = {
  init: (suggestService: SuggestService) => service.res(suggestService),
  suggest: async (text: string) => (await service.promise).suggest(text),
}
