import {lazyAccountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {UNFINISHED_BIDS_KEY} from '@vandro/ke-common/storage/storageKeys'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import type {BidType} from '~/entities/order'
import type {BidFormState, Entered} from './createBidFormState'

const unfinishedFormsAtom = lazyAccountAtom(() => ({
  /** By order and kind of bid. */
  forms: JsonStorage.read<Record<string, Entered>>(UNFINISHED_BIDS_KEY, {}),
  submitted: new Set<string>(),
}))

/**
 * A form that the specialist hasn't closed himself is kept until its bid is placed, and the next form of that order goes
 * on with what was entered. A push or a link may close it, or the phone that ends the app, and so does the return from a
 * bank's page, even where nothing was paid. What was once submitted is kept however it is closed.
 */
export function unfinishedForm(orderId: string, bidType: BidType) {
  const {forms, submitted} = getDefaultStore().get(unfinishedFormsAtom)
  const account = watchAccount()
  const key = `${orderId} ${bidType}`

  async function change(entered?: Entered) {
    const all = await forms
    if (!account.isCurrent()) return
    if (entered) all[key] = entered
    else delete all[key]
    await JsonStorage.saveItem(UNFINISHED_BIDS_KEY, all).catch(noop)
  }

  return {
    entered: async () => (await forms)[key],
    keep: (state: BidFormState) => void change(state.entered()),
    noteSubmitted: () => void submitted.add(key),
    /** Until the bid is placed. */
    isSubmitted: () => submitted.has(key),
    forget() {
      submitted.delete(key)
      void change()
    },
  }
}
