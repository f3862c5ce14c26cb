/*
 * Translates a stored profile into the fields that the gateway gives for the head of the profile
 * tab. Most are copied or derived on the spot, with addresses built from the host of the request.
 * An empty avatar stays an empty string instead of becoming a broken address. The verification
 * field has a path of its own: a verified profile gets a bare state, any other the notice below.
 */
import {isVerified, type Profile, ratingOf} from './profile'

/** The head of the profile tab, by the field names of the schema's Profile type. */
export const headInfo = (profile: Profile, host: string) => ({
  _id: profile.id,
  type: profile.isInRegistration ? 'REGISTRATION' : 'SPECIALIST',
  banType: profile.banType,
  activ: profile.activ,
  activStatus: profile.activStatus,
  name: profile.name,
  rawName: profile.name,
  fullName: profile.fullName,
  avatar: profile.avatar && `//${host}${profile.avatar}`,
  averageReviewsRank: ratingOf(profile),
  reviewsCount: profile.reviews.length,
  trustBadges: profile.isHighlyPraised ? [{type: 'great', text: 'Очень хвалят'}] : [],
  badges: profile.badges.map(text => ({type: 'verified', text})),
  socialNetworks: ['vk', 'ok'].map(id => ({
    id,
    link: `http://${host}/profile/${profile.id}?share=${id}`,
    icon: `http://${host}/networks/${id}.svg`,
  })),
  sumsubVerification: isVerified(profile) ? {verificationState: 1} : verificationNotice(profile),
  prepCountryCode: 'RU',
  widgetHash: `widget${profile.id}`,
  prepActiveModerations: [],
  zelkoDomain: host,
  isOrg: profile.isOrg,
  keProfileHeadInfoNotices: profile.notices.map(notice => ({
    __typename: notice.confirm ? 'KeProfileHeadInfoNoticeWithActions' : 'KeProfileHeadInfoPlainNotice',
    ...notice,
  })),
})

/**
 * Called only for profiles that isVerified turns down.
 */
function verificationNotice({verification}: Profile) {
  // Shared by both refusals, so that they differ only in the explanation and in the action behind
  // the button.
  const refused = {verificationState: 3, title: {text: 'Паспорт не прошёл проверку'}}
  // This answer also carries the name from the passport, next to the action that corrects the full
  // name.
  if (verification.state === 'nameDiffers') {
    return {
      ...refused,
      subtitle: {text: 'Имя в паспорте и в анкете не совпадает.'},
      button: {text: 'Исправить', action: 'ACTION_MODAL_INCORRECT_FULLNAME'},
      fullNameInSumsub: verification.nameInPassport,
    }
  }
  if (verification.state === 'photoDiffers') {
    return {
      ...refused,
      subtitle: {text: 'Фото в анкете не похоже на фото в паспорте.'},
      button: {text: 'Исправить', action: 'ACTION_MODAL_BAD_AVATAR'},
    }
  }
  // What remains, such as the state "none" of a new profile, is an invitation instead of a
  // refusal.
  return {
    verificationState: 0,
    title: {text: 'Подтвердите паспорт'},
    subtitle: {text: 'Клиенты чаще выбирают специалистов с проверенным паспортом.'},
    button: {text: 'Подтвердить'},
  }
}
