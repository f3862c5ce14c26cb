/*
 * Two tables of analytics events, one for the head of the profile and one for its info items.
 * Where `event` has a type parameter, that type fixes the data sent along.
 */
import {bareEvent, event, eventTable} from '@vandro/analytics/events/eventTable'

export const ProfileHeadInfoAvailableSharing = {link: 'link', vk: 'vk', ok: 'ok', widget: 'widget'} as const

type Verification = {verification_status?: number | null}

/**
 * `share_type` takes the keys of `ProfileHeadInfoAvailableSharing`, so a way of sharing added
 * there is accepted here too.
 */
export const ProfileHeadInfoAnalytics = eventTable({
  ProfileReviewsClick: bareEvent(),
  ProfileGreatBadgeClick: event<{is_great_badge_achieved: boolean}>(),
  ProfileVerificationShow: event<Verification>(),
  ProfileVerificationClick: event<Verification>(),
  ProfileFullNameChangeClick: bareEvent(),
  ProfileFullNameChangeSubmit: bareEvent(),
  ProfileAvatarChangeClick: bareEvent(),
  ProfileShareClick: bareEvent(),
  ProfileShareSubmit: event<{share_type: keyof typeof ProfileHeadInfoAvailableSharing}>(),
})

/** @unreached */
export const ProfileInfoAnalytics = eventTable({
  ProfileInfoAddClick: event('ProfileInfoAdd'),
  ProfileInfoEditClick: event('ProfileInfoEdit'),
  ProfileInfoSubmitSuccess: event('ProfileInfoSubmit'),
})
