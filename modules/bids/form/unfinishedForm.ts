import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import type {BidType} from '~/entities/order'
import {unfinished} from '~/entities/unfinished'

const submittedAtom = lazyAccountAtom(() => new Set<string>())

/**
 * A half-written bid is kept until it is placed. What was once submitted is kept however the form is closed, also by the
 * return from a bank's page where nothing was paid.
 */
export function unfinishedForm(orderId: string, bidType: BidType) {
  const submitted = getDefaultStore().get(submittedAtom)
  const subject = `bid ${orderId} ${bidType}`
  return {
    subject,
    noteSubmitted: () => void submitted.add(subject),
    /** Until the bid is placed. */
    isSubmitted: () => submitted.has(subject),
    forget() {
      submitted.delete(subject)
      void unfinished(subject).keep()
    },
  }
}
