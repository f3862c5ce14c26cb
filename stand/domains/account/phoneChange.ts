/*
 * Moves a profile to another phone number in calls that share the map of awaited numbers. One call
 * checks the new number and remembers it, another only tells whether the code for the old number
 * is right, and the last checks both codes again before it writes the number. Refusals are
 * returned as values with success false and are not thrown.
 */
import type {
  MutationChangePrepsPhoneArgs,
  MutationRequestCodeForPrepActionArgs,
  MutationValidateOldPrepsPhoneArgs,
  PinActionResult,
} from '@vandro/network/schema.generated'
import {createAccounts} from '../../accounts'
import type {Domain} from '../../contract'
import type {World} from '../../world'
import {phoneDigits} from '../login/phone'
import {PIN} from '../login/steps'
import {createProfiles} from '../profile/createProfiles'

const DONE: PinActionResult = {success: true}

const refused = (message: string, errorCode = 'ShowMessage'): PinActionResult => ({
  success: false,
  errorCode,
  message,
})

export const WRONG_PIN = 'Неверный код. Проверьте СМС и попробуйте ещё раз'

export function phoneChange(world: World): Domain['mutation'] {
  const profiles = world.use(createProfiles)
  /** By account id: the new number that a code was sent to. */
  const awaited = new Map<string, string>()

  return {
    requestCodeForPrepAction({action, phone}: MutationRequestCodeForPrepActionArgs, {account}) {
      const current = profiles.of(account).phone
      if (action === 'ValidateOldPhone') return current ? DONE : refused('В анкете нет телефона', 'NoPhone')

      const digits = phoneDigits(phone ?? '')
      // The pattern wants 79 and nine more digits, eleven in all, so a number that is one digit
      // short stops here.
      if (!/^79\d{9}$/.test(digits)) return refused('Введите номер мобильного телефона полностью')
      if (digits === current) return refused('Этот номер уже указан в вашей анкете')
      const owner = world.use(createAccounts).byPhone(digits)
      // An owner with the same id is let through, so an account may put its own sign-in number in
      // a profile that shows another one.
      if (owner && owner.id !== account.id) return refused('Этот номер указан в другой анкете')
      awaited.set(account.id, digits)
      return DONE
    },

    validateOldPrepsPhone: ({pin}: MutationValidateOldPrepsPhoneArgs) =>
      pin === Number(PIN) ? DONE : refused(WRONG_PIN),

    changePrepsPhone({oldPin, newPin, newPhone}: MutationChangePrepsPhoneArgs, {account}) {
      const profile = profiles.of(account)
      const digits = phoneDigits(newPhone)
      // A profile without a phone has no old number to confirm, so oldPin is not looked at then.
      if (profile.phone && oldPin !== Number(PIN)) return refused('Сначала подтвердите прежний номер')
      // The code counts only for the number that was stored last, so a code asked for one number
      // can't bring in another.
      if (awaited.get(account.id) !== digits || newPin !== Number(PIN)) return refused(WRONG_PIN)
      // The awaited number serves once: the same call sent again finds none and is refused.
      awaited.delete(account.id)
      profile.phone = digits
      // From now on it is the number to sign in with.
      account.phone = digits
      return DONE
    },
  }
}
