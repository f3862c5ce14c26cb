import type {Profile, Verification} from './profile'

/** The head of the profile tab, by the field names of the schema's Profile type. */
export const headInfo = (profile: Profile, host: string) => ({
  _id: profile.id,
  type: profile.isInRegistration ? 'REGISTRATION' : 'SPECIALIST',
  banType: profile.banType,
  activStatus: profile.activStatus,
  name: profile.name,
  rawName: profile.name,
  fullName: profile.fullName,
  avatar: profile.avatar && `//${host}${profile.avatar}`,
  averageReviewsRank: profile.rating,
  reviewsCount: profile.reviewsCount,
  trustBadges: profile.isHighlyPraised ? [{type: 'great', text: 'Очень хвалят'}] : [],
  badges: profile.badges.map(text => ({type: 'verified', text})),
  socialNetworks: ['vk', 'ok'].map(id => ({
    id,
    link: `//${host}/profile/${profile.id}?share=${id}`,
    icon: `//${host}/networks/${id}.svg`,
  })),
  sumsubVerification: verificationNotice(profile.verification),
  prepCountryCode: 'RU',
  widgetHash: `widget${profile.id}`,
  prepActiveModerations: [],
  zelkoDomain: host,
  isOrg: profile.isOrg,
  keProfileHeadInfoNotices: profile.notices.map(notice => ({
    __typename: 'KeProfileHeadInfoNoticeWithActions',
    ...notice,
  })),
})

function verificationNotice(verification: Verification) {
  if (verification.state === 'passed') return {verificationState: 1}
  if (verification.state === 'none') {
    return {
      verificationState: 0,
      title: {text: 'Подтвердите паспорт'},
      subtitle: {text: 'Клиенты чаще выбирают специалистов с проверенным паспортом.'},
      button: {text: 'Подтвердить'},
    }
  }
  return {
    verificationState: 3,
    title: {text: 'Паспорт не прошёл проверку'},
    subtitle: {text: 'Имя в паспорте и в анкете не совпадает.'},
    button: {text: 'Исправить', action: 'ACTION_MODAL_INCORRECT_FULLNAME'},
    fullNameInSumsub: verification.nameInPassport,
  }
}
