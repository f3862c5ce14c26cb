import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {KeProfileMeDocument, type KeProfileMeQuery} from './profileMe.generated'

/** Null when the session was refused, undefined when the request failed. */
export type ProfileMe = KeProfileMeQuery | null | undefined

/** A profile that its owner has only paused has none of them, despite the first one's name. */
const DELETED_STATUSES = [
  'PROFILE_INACTIVE_SUSPENDED',
  'PROFILE_INACTIVE_BLACKLISTED',
  'PROFILE_INACTIVE_AUTO',
]

const getProfileMe = () => fetchGQL({query: KeProfileMeDocument}, {}, {}, true)

/** Asks the gateway who is signed in. */
export const AuthService = {
  getProfileMe,
  getProfileMeWithIgnoreError: (): Promise<ProfileMe> => getProfileMe().catch(() => undefined),
  isSignedIn: (answer: ProfileMe) => Boolean(answer?.me?._id),
  isProfileInRegistrationState: (answer: ProfileMe) => answer?.me?.profile?.type === 'REGISTRATION',
  isProfileDeleted: (answer: ProfileMe) => DELETED_STATUSES.includes(answer?.me?.profile?.activStatus ?? ''),
}
