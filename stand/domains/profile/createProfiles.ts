/*
 * Creates a profile when its account is first asked for and returns that same object from then on,
 * so callers can change it directly.
 */
import type {Account} from '../../contract'
import type {World} from '../../world'
import type {Profile} from './profile'
import {SAMPLE_PROFILES} from './sampleProfiles'
import {type Review, sampleReviewsOf} from './sampleReviews'

/** The profile of each account, kept until the stand is reset. */
export function createProfiles(world: World) {
  const profiles = new Map<string, Profile>()

  return {
    of(account: Account): Profile {
      // The sample reviews are fetched only for a profile that doesn't exist yet.
      const profile = profiles.get(account.id) ?? newProfile(account, sampleReviewsOf(world, account.id))
      profiles.set(account.id, profile)
      return profile
    },
  }
}

/**
 * The sample comes last so that it overrides the defaults; an account without one adds nothing. It
 * is cloned because profiles are changed in place, and those changes would otherwise reach the
 * shared samples and outlive this world.
 */
const newProfile = ({id, name, phone, state}: Account, reviews: Review[]): Profile => ({
  id,
  name,
  phone,
  fullName: name,
  gender: 'female',
  email: '',
  avatar: '',
  minBalanceUnit: 1,
  bonuses: [],
  activ: state === 'suspended' ? -3 : 1,
  wants: state === 'suspended' ? -2 : 1,
  // Who was suspended before the first order never finished the registration.
  isInRegistration: state !== 'active',
  isOrg: false,
  activStatus: 'PROFILE_ACTIVE',
  banType: null,
  reviews,
  badges: [],
  isHighlyPraised: false,
  verification: {state: 'none'},
  about: '',
  notices: [],
  startModal: null,
  ...structuredClone(SAMPLE_PROFILES[id]),
})
