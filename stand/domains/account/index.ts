/*
 * Answers the requests to suspend, restore or delete the profile of the signed-in account, and
 * leaves its phone mutations to phoneChange. The screens on the way come from removalStep, which
 * gets the answers so far and a Leaver worked out afresh for each request. The state lives in the
 * world's shared profiles and in the account itself, and suspending and restoring change both
 * together.
 */
import type {Account, CreateDomain} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {PIN} from '../login/steps'
import {createProfiles} from '../profile/createProfiles'
import {phoneChange, WRONG_PIN} from './phoneChange'
import {type Leaver, removalStep} from './removalSteps'

const OK = {result: 'ok'} as const

export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)

  // A balance of exactly 0 is no debt, -1 is one. A single review is enough to ask for a code.
  const leaver = (account: Account): Leaver => ({
    hasDebt: world.use(createLedger).balance(account.id) < 0,
    needsPin: profiles.of(account).reviews.length > 0,
  })

  return {
    mutation: phoneChange(world),
    mobile: {
      getSuspensionAndDeleteInfo: (answers, {account}) => removalStep(answers, leaver(account)),

      suspendProfile(_data, {account}) {
        Object.assign(profiles.of(account), {activ: -3, wants: -2})
        account.state = 'suspended'
        return OK
      },

      restoreProfile(_data, {account}) {
        const profile = profiles.of(account)
        // A suspended profile keeps this status, and only a deleted one has lost it.
        if (profile.activStatus !== 'PROFILE_ACTIVE') return {result: 'error'}
        Object.assign(profile, {activ: 1, wants: 1, isInRegistration: false})
        account.state = 'active'
        return OK
      },

      requestDeleteProfile: () => ({}),

      deleteProfile({pin}, {account}) {
        // Debt and reviews are looked up again here, since a request can come without the screens
        // before it or after the balance has changed.
        const {hasDebt, needsPin} = leaver(account)
        if (hasDebt) return {result: 'error', message: 'Сначала погасите долг на балансе'}
        if (needsPin && pin !== PIN) return {result: 'error', message: WRONG_PIN}
        // The number still signs in, to be told that its profile is gone.
        profiles.of(account).activStatus = 'PROFILE_INACTIVE_SUSPENDED'
        return OK
      },
    },
  }
}
