import {accountAtom} from '@vandro/ke-common/account/accountState'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getDefaultStore} from 'jotai'
import {refetchComfortSubscription} from '~/entities/ke-profile-entity'
import {type SubscriptionBuyResult, showResultToast} from '~/modules/payment'
import {showToast} from '~/shared/ui/uikit'
import {activeScreenEvents, offerScreenEvents} from '../comfortAnalytics'

const CHANGED_TOAST_MS = 5000

export interface ShownResult extends SubscriptionBuyResult {
  /** Only the reports tell the first paid purchase from the others. */
  isFirstBuyMode?: boolean
}

// A result comes when the sheet that asked for it may be gone, seconds after a payment page.
export const tariffChangeSuccessAtom = accountAtom<ShownResult | null>(null)
export const tariffChangeErrorAtom = accountAtom<ShownResult | null>(null)

async function show(result: ShownResult) {
  const atoms = getDefaultStore()
  const shownResult = result.success ? tariffChangeSuccessAtom : tariffChangeErrorAtom
  atoms.set(shownResult, result)
  // Without the screen nobody would see it before the next visit.
  if (await rkeNavigation.isAnyOpen(NAVIGATION.ZelkoComfortSubscription)) return
  atoms.set(shownResult, null)
  showResultToast(result)
}

const stateOf = ({success, title, description}: SubscriptionBuyResult) => ({
  widget_state: success ? 'success' : 'error',
  widget_state_extra: `${title ?? ''}_${description ?? ''}`,
})

export function handleBuy(result: SubscriptionBuyResult) {
  offerScreenEvents.shown('TariffBuyResultModal', stateOf(result))
  void show({...result, isFirstBuyMode: true})
}

export function handleFreeBuy(result: SubscriptionBuyResult) {
  if (!result.success) offerScreenEvents.shown('TariffBuyResultModal', stateOf(result))
  void show(result)
}

/** By going to the screen beneath them, unless the specialist has turned to something else meanwhile. */
async function closeSheets() {
  const {name, params} = (await rkeNavigation.getCurrentRoute()) ?? {}
  const isSheetOfChange = /^tariffChange/.test(Object(params).name)
  if (name === NAVIGATION.ZelkoComfortSubscription || isSheetOfChange)
    rkeNavigation.goTo(NAVIGATION.ZelkoComfortSubscription, {})
}

export function handleChangeTariff(result: SubscriptionBuyResult) {
  activeScreenEvents.shown('TariffChangeResultModal', stateOf(result))
  if (!result.success) return void show(result)
  void closeSheets()
  // Where none is open any more, the screen gains no focus and wouldn't load by itself.
  void refetchComfortSubscription()
  showToast(result.title || 'Тариф изменён', {design: 'update', duration: CHANGED_TOAST_MS})
}
