import type {Entry} from '../../ledger/entry'
import type {Bonus, Profile} from './profile'

const EARNED_BURN_IN_DAYS = 60

/** What is left of the profile's bonuses after these entries. Those that burn first are spent first. */
export function bonusesOf(profile: Profile, entries: Entry[]): Bonus[] {
  const earned = entries.reduce((sum, {bonus}) => sum + Math.max(bonus, 0), 0)
  let spent = entries.reduce((sum, {bonus}) => sum - Math.min(bonus, 0), 0)

  return [...profile.bonuses, {count: earned, burnsInDays: EARNED_BURN_IN_DAYS}].flatMap(
    ({count, burnsInDays}) => {
      const taken = Math.min(count, spent)
      spent -= taken
      return count > taken ? [{count: count - taken, burnsInDays}] : []
    },
  )
}
