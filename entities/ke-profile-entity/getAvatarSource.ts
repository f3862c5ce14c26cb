import {isFemale} from '@vandro/utils'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import type {ProfileScreenDescription} from './ProfileRecord'

/** The server sends a stump in place of an address when there is no photo. */
const LONGEST_STUMP = 5

export function getAvatarSource(profile?: Pick<ProfileScreenDescription, 'avatar' | 'gender'> | null) {
  const uri = profile?.avatar?.url ?? ''
  if (uri.length > LONGEST_STUMP) return {uri}
  return isFemale(profile?.gender) ? R.images.icPlaceholderFemale : R.images.icPlaceholderMale
}
