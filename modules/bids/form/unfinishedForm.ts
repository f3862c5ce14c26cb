import {lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {type RefObject, useState} from 'react'
import type {BidType} from '~/entities/order'
import {unfinished, useUnfinished} from '~/entities/unfinished'
import type {BidForm} from './BidForm'
import type {Entered} from './createBidFormState'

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
      void unfinished(subject).forget()
    },
  }
}

/** Goes on with what was taken away half-written. */
export function useUnfinishedBid(form: BidForm, wasSubmitted: RefObject<boolean>, onEntered: () => void) {
  // Taken now: after a log-out it would be the next account's.
  const [{subject, isSubmitted}] = useState(() => unfinishedForm(form.orderId, form.bidType))
  useUnfinished<Entered>(subject, {
    // A placed bid is over.
    read: () => (wasSubmitted.current && !isSubmitted() ? undefined : form.state.entered()),
    restore(entered) {
      form.state.enter(entered)
      onEntered()
    },
    outlivesClosing: isSubmitted,
  })
}
