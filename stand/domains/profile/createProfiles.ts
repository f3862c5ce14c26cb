import type {Account} from '../../contract'
import type {Profile} from './profile'
import {SAMPLE_PROFILES} from './sampleProfiles'

/** The profile of each account, kept until the stand is reset. */
export function createProfiles() {
  const profiles = new Map<string, Profile>()

  return {
    of(account: Account): Profile {
      const profile = profiles.get(account.id) ?? newProfile(account)
      profiles.set(account.id, profile)
      return profile
    },
  }
}

const newProfile = ({id, name, phone, state}: Account): Profile => ({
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
  rating: null,
  reviewsCount: 0,
  badges: [],
  isHighlyPraised: false,
  verification: {state: 'none'},
  about: '',
  notices: [],
  startModal: null,
  ...structuredClone(SAMPLE_PROFILES[id]),
})
