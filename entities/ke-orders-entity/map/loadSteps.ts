import {createAttempts} from '@vandro/ke-common/account/accountState'
import {LogTags, logger} from '@vandro/ke-logger'
import {prepareStoreFilterForSearch} from '../filters/loadFilters'
import {MAP_TAGS} from '../logTags'

/** Of an area, a cluster or a pin: only the newest fills the sheet and lowers the loading flag. */
export const sheetLoads = createAttempts()

export const placemarkLoads = createAttempts()

export type LoadingSetter = (isLoading: boolean) => void

export const logMapFailure = (error: unknown, message: string) =>
  logger.error({msgData: {error}, tags: MAP_TAGS}, `${LogTags.OrdersMap}. ${message}`)

/** The variables that name the filter: the saved one when asked for, and when the selection can't be had. */
export async function chooseMapFilter(useSavedFilter?: boolean) {
  if (useSavedFilter) return {useSavedFilter}
  const failure = `${LogTags.OrdersMap} Не удалось загрузить фильтры для карты заказов`
  const filter = await prepareStoreFilterForSearch(failure)
  return filter ? {useSavedFilter, filter} : {useSavedFilter: true}
}
