/*
 * Adds a public id and the data for choosing banners to the profile fields that createMe collects.
 * Both are functions of the caller, so they read the profile as it is at the time of the call. The
 * domain has no operations of its own.
 */
import type {AdTargeting} from '@vandro/network/schema.generated'
import {TRADES} from '../../accounts'
import type {CreateDomain} from '../../contract'
import {createMe} from '../profile/createMe'
import {createProfiles} from '../profile/createProfiles'
import {ratingOf} from '../profile/profile'
import {publicId} from '../profile/profileRecord'

/** What an advertiser may know of the specialist who sees a banner. */
export const domain: CreateDomain = world => {
  const profiles = world.use(createProfiles)

  world.use(createMe).addProfileFields({
    pid: (_arguments, {account}) => publicId(profiles.of(account)),
    // An account without trades gets an empty list of specialties, and one without a rating gets
    // an empty text instead of "undefined".
    adTargetingForYandex(_arguments, {account}): AdTargeting {
      const profile = profiles.of(account)
      return {
        projects: ['services'],
        specialties: (TRADES[account.id] ?? []).map(String),
        rating: String(ratingOf(profile) ?? ''),
        geo: 'moscow',
        age: '35',
        active: profile.activ === 1,
      }
    },
  })
  return {}
}
