import {getDefaultStore} from 'jotai'
import {getStavkaElement} from '~/entities/order'
import {TIME_TO_READ_MS} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {showToast} from '~/shared/ui/uikit'
import type {BidForm} from '../BidForm'
import {type BidDraft, bidFieldsOf} from '../bidDraft'
import {RANGE_NUM_EXACT} from './priceRules'

const NOT_KNOWN_TEXT = 'Не удалось узнать, сколько стоит отклик. Попробуйте ещё раз.'

/**
 * Where the cost of a bid follows from the price of the work, its button names none: the hint under the price does. For a
 * range there is no hint, and it may have failed to load or be that of an older price: then the specialist is asked.
 */
export async function hasSeenCost({bidSlide, state}: BidForm, draft: BidDraft) {
  if (!getStavkaElement(bidSlide?.elements)?.is_calc_price_available) return true
  const {nk_stoim, nk_stoim_min, nk_stoim_max, nk_edizm} = bidFieldsOf(draft)
  const price = nk_stoim ?? nk_stoim_min ?? nk_stoim_max ?? null

  const {answer: shown, asked, isLoading} = getDefaultStore().get(state.hintAtom)
  const isShown = !isLoading && !!shown && asked?.nk_stoim === price && asked.nk_edizm === (nk_edizm ?? 0)
  if (isShown && draft.nk_stoim_range === RANGE_NUM_EXACT) return true

  const cost = await state.calcPossiblePrice(price, nk_edizm)
  if (!cost) {
    showToast(NOT_KNOWN_TEXT, {design: 'danger', duration: TIME_TO_READ_MS})
    return false
  }
  // Where the server names no cost, there is none to agree to.
  return !cost.s4price || ask(cost.s4price)
}

const ask = (message: string) =>
  new Promise<boolean>(resolve =>
    alert.show({
      title: 'Отправить отклик?',
      message,
      buttons: [
        {text: 'Отмена', style: 'cancel', onPress: () => resolve(false)},
        {text: 'Откликнуться', onPress: () => resolve(true)},
      ],
    }),
  )
