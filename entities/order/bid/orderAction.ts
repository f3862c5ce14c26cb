import {watchAccount} from '@vandro/ke-common/account/accountState'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import type {ParamsOf} from '@vandro/rke-navigation/routeParams'
import {noop} from '@vandro/utils'
import {joinNk} from '~/entities/messenger'
import {ORDER_ACTION_KEYS, type OrderActionKey} from '../actionKeys'
import {BidType} from '../BidType'
import {loadOrder, reloadOrderView} from '../details/getOrder'
import {orderIsLoading, toggleOrderNoImportantInfoModal} from '../details/orderDetailsActions'
import type {OrderActionButton} from '../OrderRecord'
import {createInfoSlideSelector} from './bidSelectors'
import {orderApi} from './orderApi'
import {bidNow} from './traceOfBid'

const tags = [DomainEnum.KE_ORDER_BID]

type BidFormParams = ParamsOf<'bidOrderScreen'>

type ButtonPress = [
  orderId: string,
  button: OrderActionButton,
  actionCallbacks?: BidFormParams['actionCallbacks'],
  extraParams?: Partial<BidFormParams>,
]

/** Takes an order that the client has offered to this specialist. */
export const takeAction =
  (orderId: string, button: OrderActionButton): AppThunk<Promise<void>> =>
  async dispatch => {
    const account = watchAccount()
    try {
      if (!(await hasSession(dispatch))) return
      dispatch(orderIsLoading(orderId, true))
      await orderApi.takeOrder(orderId).catch(async error => {
        // Perhaps only the answer was lost, and the order would be refused to whoever has it already.
        if (!(await bidNow(orderId).catch(noop))) throw error
      })
      void dispatch(loadOrder(orderId))
      void reloadOrderView(orderId)
    } catch (error) {
      chooseErrorLogLevel({error, orderId, button, tags}, `${LogTags.BidForm} Failed chat action: take`)
      dispatch(showRetryAlert({error, onPressRetry: () => void dispatch(takeAction(orderId, button))}))
    } finally {
      if (account.isCurrent()) dispatch(orderIsLoading(orderId, false))
    }
  }

/**
 * Opens the page that explains a question to the client, or the question's form where the order has no such page. The
 * two belong to different kinds of bid.
 */
export const showTmlForm =
  (orderId: string): AppThunk =>
  (_dispatch, getState) => {
    const slide = createInfoSlideSelector(orderId, BidType.TM_UTOCHN)(getState())
    if (slide)
      rkeNavigation.goTo(NAVIGATION.OrderPpkForm, {
        orderId,
        title: slide.form_title,
        bidType: BidType.TM_UTOCHN,
      })
    else rkeNavigation.goTo(NAVIGATION.BidOrderForChat, {orderId, bidType: BidType.TML_UTOCHN})
  }

export const toggleNoImportantInfoModal =
  (orderId: string): AppThunk =>
  dispatch =>
    void dispatch(toggleOrderNoImportantInfoModal(orderId))

export const BUTTON_NAVS: Record<OrderActionKey, (...press: ButtonPress) => AppThunk<unknown>> = {
  zayavka: (orderId, _button, actionCallbacks, extraParams) => () =>
    rkeNavigation.goTo(NAVIGATION.BidOrder, {orderId, actionCallbacks, ...extraParams}),
  take: takeAction,
  join_chat: orderId => joinNk(Number(orderId)),
  tml_form: showTmlForm,
  no_important_info: toggleNoImportantInfoModal,
  // The card refuses through a form of the server's.
  refuse: () => noop,
}

/** Runs a button of the order's card. Never fails. */
export const orderAction =
  (...press: ButtonPress): AppThunk<Promise<void>> =>
  async dispatch => {
    const key = ORDER_ACTION_KEYS.find(known => known === press[1].buttonKey)
    if (key) await dispatch(BUTTON_NAVS[key](...press))
  }

/** Tells the server that the specialist has begun a bid. */
export const onClaimOpened =
  (orderId: string): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      if (await hasSession(dispatch)) await orderApi.addBeginClaimEvent(orderId)
    } catch (error) {
      logger.warn({msgData: {error, orderId}, tags}, `${LogTags.BidForm} Failed to send 'BEGIN_CLAIM_EVENT'.`)
    }
  }
