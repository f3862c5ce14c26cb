import {watchAccount} from '@vandro/ke-common/account/accountState'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {setKeForm, setSearchOrderSheetVisible} from '@vandro/ke-common/store/shutters'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {openLink} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {
  REFUSE_ORDER_KE_FORM_ID,
  refuseOrderOnScreenAtom,
  useOrderRefuseMutation,
} from '~/entities/ke-orders-entity'
import {
  ACTION_P_P_NAZN,
  ACTION_REFUSE_ORDER,
  ACTION_SEARCH_ORDER,
  ACTION_ZAYAVKA,
  applyNews,
  CHAT_ACTION_TYPES,
  MESSENGER_REL_TYPE,
  parseActionParams,
  type RelType,
  renewChatData,
  sendChatAction,
} from '~/entities/messenger'
import {getOrder, loadOrder} from '~/entities/order'
import {showMovedMoney} from '~/entities/payment'
import type {MsngrChatAction} from '~/libs/chat-widget-core'
import {alert} from '~/platform/alert'

export interface ChatAddress {
  chatId: string
  relType: RelType
  relValue: string
}

interface Host {
  addToComposer(text: string): void
  /** Asks a question that takes a yes or a no. */
  confirm(question: string): Promise<boolean>
  /** Asks the server which actions the chat has now; where it gives no answer, those from before. */
  reloadActions(): Promise<MsngrChatAction[] | undefined>
}

/** Carries out one of the actions that the server offers under a chat. Never fails. */
export const runChatAction =
  (action: MsngrChatAction, chat: ChatAddress, host: Host): AppThunk<Promise<unknown>> =>
  async (dispatch, getState) => {
    const {_id: actionId, actionType, url} = action
    const params = parseActionParams(action.actionParams)

    if (actionType === CHAT_ACTION_TYPES.KE_FORM) {
      const fromPage = getCurrentScreen(getState()) ?? undefined
      return dispatch(
        setKeForm({
          type: actionId,
          refId: params?.orderId ?? '',
          fromPage,
          onCloseCallback({refId, status}) {
            if (actionId === REFUSE_ORDER_KE_FORM_ID && status === 'SUBMITTED')
              getDefaultStore().set(refuseOrderOnScreenAtom, refId)
            void host.reloadActions()
          },
        }),
      )
    }
    if (actionType === CHAT_ACTION_TYPES.ICEBREAKER && params?.icebreakerText)
      return host.addToComposer(params.icebreakerText)

    if (actionId === ACTION_ZAYAVKA) {
      void dispatch(getOrder({orderId: chat.relValue, showLoadingState: true, sendStat: false}))
      return rkeNavigation.goTo(NAVIGATION.BidOrderForChat, {orderId: chat.relValue})
    }
    if (actionId === ACTION_REFUSE_ORDER) return refuseOrder(chat, actionId, host)
    if (actionId === ACTION_SEARCH_ORDER) return dispatch(setSearchOrderSheetVisible(true))
    // Only the server can give the order to the specialist, whatever page the action names.
    if (url && actionId !== ACTION_P_P_NAZN) {
      return openLink(url).catch(error =>
        chooseErrorLogLevel({...chat, error, actionId}, 'Не удалось открыть url'),
      )
    }
    return runOnServer(chat, actionId, dispatch, host)
  }

async function refuseOrder(chat: ChatAddress, actionId: string, host: Host) {
  // Its button stands beside "Мы договорились", and nothing brings the order back.
  if (!(await host.confirm('Отказаться от заказа?'))) return
  const takeOffBoard = () => getDefaultStore().set(refuseOrderOnScreenAtom, chat.relValue)
  try {
    const answer = await useOrderRefuseMutation.fetcher({
      orderId: chat.relValue,
      source: 'CHAT',
      refuseIds: [],
    })()
    const result = answer?.orderRefuse
    if (result?.success !== true) throw new Error(result?.message ?? 'The refusal was not confirmed')
    takeOffBoard()
    void host.reloadActions()
  } catch (error) {
    chooseErrorLogLevel({...chat, error, actionId}, 'Не удалось отказаться от заказа')
    const title = 'Что-то пошло не так. Пожалуйста, попробуйте отказаться от заказа позже.'
    if (await wasDoneAllTheSame(error, actionId, title, host)) takeOffBoard()
  }
}

async function runOnServer(chat: ChatAddress, actionId: string, dispatch: AppDispatch, host: Host) {
  const {chatId, relType, relValue} = chat
  function showOutcome() {
    if (relType === MESSENGER_REL_TYPE.ORDER) void dispatch(loadOrder(relValue))
    // Some actions pay, such as that for a commission.
    void showMovedMoney(true)
  }
  try {
    const answer = await sendChatAction(chatId, actionId)
    const renewed = answer?.callChatAction?.chat
    if (!renewed) {
      chooseErrorLogLevel({answer, chatId}, `Chat execAction error: chat not found ${chatId}`)
      throw new Error('There is no chat data')
    }
    applyNews(() => dispatch(renewChatData(relType, relValue, renewed)))
    showOutcome()
    void host.reloadActions()
  } catch (error) {
    chooseErrorLogLevel({...chat, error, actionId}, 'Error call chat action')
    // Whoever has pressed "Мы договорились" would believe that the order is theirs.
    const title = 'Что-то пошло не так. Попробуйте ещё раз.'
    if (await wasDoneAllTheSame(error, actionId, title, host)) showOutcome()
  }
}

/** Perhaps only the answer was lost: an action that has been done is no longer offered. Of any other failure it tells. */
async function wasDoneAllTheSame(error: unknown, actionId: string, title: string, host: Host) {
  if (isEndOfSession(error)) return false
  // A log-out makes the reload give the actions from before.
  const account = watchAccount()
  const actions = await host.reloadActions()
  if (!account.isCurrent() || !actions) return false
  const isStillOffered = actions.some(({_id}) => _id === actionId)
  if (isStillOffered) alert.show({title})
  return !isStillOffered
}
