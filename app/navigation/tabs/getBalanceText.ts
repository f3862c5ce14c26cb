import type {ProfileRecord} from '~/entities/ke-profile-entity'

const WITHOUT_AMOUNT = 'Баланс'

type Balance = Pick<ProfileRecord, 'balance' | 'currency' | 'currencyString'>

/**
 * The balance, rounded down, with its currency, or just the word where that is unknown or too long. A minus takes the
 * room of a digit.
 */
export function getBalanceText(profile?: Balance | null, maxDigitCount = Number.POSITIVE_INFINITY) {
  if (profile?.balance == null) return WITHOUT_AMOUNT
  const amount = String(Math.floor(profile.balance))
  if (amount.length > maxDigitCount) return WITHOUT_AMOUNT
  return `${amount} ${profile.currencyString || profile.currency || ''}`
}
