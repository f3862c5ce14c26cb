interface Badge {
  type?: string | null
  text?: string | null
}

export interface Moderation {
  key?: string | null
  value?: string | null
}

const BadgeAvailableTypes = {verified: 'verified'}

export const getVisibleBadges = (badges?: Badge[] | null) =>
  badges?.filter(({type}) => Object.values(BadgeAvailableTypes).includes(type ?? ''))

/** The specialist sees a new name at once, though clients see it only when it has been approved. */
export const getName = (fullName?: string | null, moderations?: Moderation[] | null) =>
  moderations?.find(({key}) => key === 'name')?.value ?? fullName

export function getGreatBadge(trustBadges?: Badge[] | null) {
  const badge = trustBadges?.find(({type}) => type === 'great')
  return {isGreatBadgeAchieved: !!badge, greatBadgeTitle: badge?.text ?? 'Очень хвалят'}
}
