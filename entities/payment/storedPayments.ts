import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {OPEN_PAYMENTS_KEY} from '@vandro/ke-common/storage/storageKeys'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import type {PlainRequest} from '@vandro/network/plainRequest'
import {getDefaultStore} from 'jotai'
import pick from 'lodash/pick'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import type {Note} from './evidence'

/** What the phone keeps of a payment until its end is known: the app may not live to hear the answer, nor the session. */
export interface StoredPayment {
  subject: string
  note: Note | undefined
  sum: number | undefined
  choice: string | undefined
  /** Of one whose specialist is at the bank, or has been there. */
  confirmation?: Confirmation
}

interface Confirmation {
  request: PlainRequest<Confirmed>
  sentToBankAt: number
  /** It may have worked, and is then refused. */
  hasLeft?: boolean
}

/** What the marketplace may answer to it, in the words of each of its methods. */
export type Confirmed =
  | {success?: boolean | null; title?: string | null; description?: string | null; alert?: Words | null}
  | null
  | undefined

interface Words {
  title?: string
  message: string
}

const HOUR_MS = 3_600_000

/**
 * After a day the specialist has done without. Where only the answer was lost, he has gone on in the app, and soon uses
 * the money for something else.
 */
export const isToBeConfirmed = ({hasLeft, sentToBankAt}: Confirmation) =>
  Date.now() - sentToBankAt < (hasLeft ? 1 : 24) * HOUR_MS

export const wordsOf = (answer: Confirmed): Words =>
  answer?.alert ?? {title: answer?.title ?? undefined, message: answer?.description ?? ''}

type Entry = StoredPayment & {owner?: string}

export function storePayments(payments: StoredPayment[]) {
  const owner = getDefaultStore().get(profileIdAtom)
  const entries = payments.map(
    (payment): Entry => ({owner, ...pick(payment, 'subject', 'note', 'sum', 'choice', 'confirmation')}),
  )
  JsonStorage.saveItem(OPEN_PAYMENTS_KEY, entries).catch(error =>
    chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to store the payments under way.`),
  )
}

/** A log-out leaves them on the phone, for whoever signs in again. Somebody else's are removed. */
export async function readPayments(): Promise<StoredPayment[]> {
  const userId = getDefaultStore().get(profileIdAtom)
  const stored = await JsonStorage.read<Entry[]>(OPEN_PAYMENTS_KEY, [])
  // Earlier versions have named none, and kept only those of whoever was signed in.
  if (stored.every(({owner = userId}) => owner === userId)) return stored
  await JsonStorage.removeItem(OPEN_PAYMENTS_KEY)
  return []
}
