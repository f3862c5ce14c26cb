import {createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {PAGE_SIZE} from '@vandro/ke-common/constants/appConstants'
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {
  clearErrorState,
  ErrorTypeEnum,
  MESSENGERS_SCREEN_ID,
  setErrorState,
} from '@vandro/ke-common/loading/errorState'
import {isTimeoutError} from '@vandro/ke-common/loading/timeout'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, logger} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'
import {MESSENGER_REL_TYPE_ORDER, type RelType} from '../constants'
import {loadUnderNews} from '../news'
import * as actions from '../store/actions'
import {getMessengersData, getSelectedFilterId} from '../store/selectors'
import {queryMessengersCounts, queryMessengersList} from './requests'

/** Puts an error in place of the chats list. */
export function showListFailure(error: unknown) {
  checkNetworkConnection().catch(noop)
  chooseErrorLogLevel({error, tags: [DomainEnum.CHAT_KE]}, 'Не удалось обновить заказы')
  setErrorState(isTimeoutError(error) ? ErrorTypeEnum.NETWORK : ErrorTypeEnum.DEFAULT, MESSENGERS_SCREEN_ID)
}

const listLoads = createAttempts()
const countsLoads = createAttempts()

interface ListLoad {
  filterId: string
  showLoading: boolean
  askRetry: boolean
  /** Whoever has scrolled on to further pages stays there: they are loaded too. */
  keepsLength?: boolean
}

type Page = Awaited<ReturnType<typeof queryMessengersList>>

/** As many pages as hold so many chats, in one; null when any of them didn't come. */
async function queryPages(filterId: string, count: number, cursor?: string | null): Promise<Page> {
  const page = await queryMessengersList(filterId, cursor)
  const last = page?.edges?.at(-1)
  if (!page?.edges || !last || page.edges.length >= count) return page
  const rest = await queryPages(filterId, count - page.edges.length, last.cursor)
  return rest?.edges ? {...page, edges: [...page.edges, ...rest.edges]} : null
}

/** Replaces the list by the filter's first page. Never fails. */
export const loadMessengersList =
  (relType: RelType, load: ListLoad): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const {filterId, showLoading, askRetry, keepsLength} = load
    if (getSelectedFilterId(getState()) !== filterId) return
    // During a silent load another filter can be chosen, and its load takes the place of this one.
    const attempt = listLoads.begin()

    const countKept = () =>
      keepsLength ? (getMessengersData(getState(), relType)?.messengersList.length ?? 0) : 0
    const count = countKept()
    if (showLoading) dispatch(actions.isMessengersLoading(relType, true))
    try {
      const {answer: page, repeatNews} = await loadUnderNews(() => queryPages(filterId, count))
      if (!attempt.isCurrent()) return
      // Another page has come meanwhile, and would be cut off.
      if (countKept() > count) return await dispatch(loadMessengersList(relType, load))
      dispatch(actions.setMessengersEmptyState(relType, page?.emptyStateInfo))
      if (page?.edges) {
        dispatch(actions.setMessengers(relType, page.edges))
        // An earlier load may have failed.
        clearErrorState(MESSENGERS_SCREEN_ID)
        return repeatNews()
      }

      logger.warn(
        {msgData: {filterId, limit: PAGE_SIZE, messengersList: page?.edges}},
        'Пустой MessengersList',
      )
      const onPressRetry = () => void dispatch(loadMessengersList(relType, load))
      // Nothing else would say why there are no chats, nor offer another load.
      function explainBlank() {
        const isBlank = getMessengersData(getState(), relType)?.messengersList.length === 0
        if (attempt.isCurrent() && isBlank) setErrorState(ErrorTypeEnum.DEFAULT, MESSENGERS_SCREEN_ID)
      }
      const isAsked =
        askRetry && dispatch(showRetryAlert({error: undefined, onPressRetry, onPressCancel: explainBlank}))
      if (!isAsked) explainBlank()
    } catch (error) {
      if (attempt.isCurrent()) showListFailure(error)
    } finally {
      // The mark may be that of an older load, which a silent one has overtaken.
      if (attempt.isCurrent()) dispatch(actions.isMessengersLoading(relType, false))
    }
  }

/** A reload cuts the list back to its first page. A later page that was under way would then follow a gap. */
function holdsCursor(state: RootState, relType: RelType, cursor?: string | null) {
  const messengers = Object.values(getMessengersData(state, relType)?.messengersMap ?? {})
  return !cursor || messengers.some(messenger => messenger.cursor === cursor)
}

export const loadMoreMessengers =
  (relType: RelType, cursor?: string | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const account = watchAccount()
    const filterId = getSelectedFilterId(getState())
    try {
      if (!filterId) return
      dispatch(actions.isLoadingMoreMessengers(relType, true))
      const {answer, repeatNews} = await loadUnderNews(() => queryMessengersList(filterId, cursor))
      const isWanted =
        getSelectedFilterId(getState()) === filterId && holdsCursor(getState(), relType, cursor)
      if (!answer?.edges?.length || !isWanted) return
      dispatch(actions.gotMoreMessengers(relType, answer.edges))
      repeatNews()
    } catch (error) {
      chooseErrorLogLevel({error}, 'Не удалось загрузить больше мессенджеров')
    } finally {
      if (account.isCurrent()) dispatch(actions.isLoadingMoreMessengers(relType, false))
    }
  }

/** Chooses the filter at this place of the tabs. The chosen one is loaded again too. */
export const applyMessengersFilter =
  (position: number): AppThunk =>
  (dispatch, getState) => {
    const filterId = getState().filtersList[position]
    if (!filterId) return
    dispatch(actions.setFilterSelection(filterId))
    dispatch(actions.setMessengers(MESSENGER_REL_TYPE_ORDER, [], true))
    void dispatch(loadMessengersList(MESSENGER_REL_TYPE_ORDER, {filterId, showLoading: true, askRetry: true}))
  }

/** The badges of the filters and of the support chat. */
export const loadMessengersCounts = (): AppThunk<Promise<void>> => async dispatch => {
  const attempt = countsLoads.begin()
  const {answer: counts, repeatNews} = await loadUnderNews(queryMessengersCounts)
  if (!counts || !attempt.isCurrent()) return

  const byFilter = (counts.rkeFilterInboxTotals ?? []).map(
    total => [total._id, total.totalNotShownCount] as const,
  )
  if (byFilter.length > 0) dispatch(actions.setFiltersCounts(Object.fromEntries(byFilter)))
  if (counts.inboxTotals) dispatch(actions.setSupportChatUnreadCount(counts.inboxTotals.totalNotShownCount))
  repeatNews()
}
