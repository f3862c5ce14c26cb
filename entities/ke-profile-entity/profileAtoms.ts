import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import type {ProfileHeadInfoFragment} from './headInfo.generated'
import type {ProfileRecord, ProfileScreenDescription} from './ProfileRecord'

export const profileAtom = accountAtom<ProfileRecord | undefined>(undefined)

export const profileScreenAtom = accountAtom<ProfileScreenDescription | null>(null)

export const profileHeadInfoAtom = accountAtom<ProfileHeadInfoFragment | null>(null)

/** The empty text while there is no profile. */
export const profileIdAtom = atom(get => get(profileAtom)?.id ?? '')

/** No screen reaches it. */
export const profilePidAtom = atom(get => get(profileAtom)?.pid)

/** No screen reaches it. */
export const profileBalanceAtom = atom(get => get(profileAtom)?.balance)

/** No screen reaches it. */
export const setRegistrationCompleted = atom(null, (get, set) => {
  const profile = get(profileAtom)
  if (profile?.regState) set(profileAtom, {...profile, regState: {...profile.regState, isRegProcess: false}})
})

export const avatarIsUploadingAtom = accountAtom(false)

/** The passport check is about to open. */
export const isLoadingSumSubApplicantDataAtom = accountAtom(false)

/** The popup that says that somebody else has got the order. Its texts stay while it closes. */
export const orderBusyModalAtom = accountAtom<{isVisible: boolean; title?: string; subtitle?: string}>({
  isVisible: false,
})

/** What is written after an amount. */
export const profileCurrencyAtom = atom(
  get => get(profileAtom)?.currencyString || get(profileAtom)?.currency || 'руб.',
)

/** The smallest step of a top-up. Below 1, amounts have kopecks. */
export const minBalanceUnitAtom = atom(get => get(profileAtom)?.minBalanceUnit || 1)

/** The page on which money is withdrawn from the balance. */
export const profileRefundLinkAtom = atom(get => get(profileAtom)?.refundLink)
