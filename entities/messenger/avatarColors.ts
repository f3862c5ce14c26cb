// No screen reaches this: avatars have the colours of the kit's `Avatar`.

export const AvatarColor = {ORANGE: 'orange', GREEN: 'green', BLUE: 'blue', RED: 'red'} as const

export const AVATAR_GRADIENT_MAP = {
  blue: ['#82AFFF', '#665FFF'],
  green: ['#8EEBE8', '#29C99E'],
  red: ['#FF875E', '#FF5069'],
  orange: ['#FFCD69', '#FFA85C'],
} as const

/**
 * Goes by the first letter, Latin or Cyrillic, in either case. No name gives orange; what no range
 * holds gives red, such as "Zoe", a digit or "Ё", which lies outside а-ж.
 */
export function generateAvatarColor(name?: string | null) {
  if (!name || /^[a-gа-ж]/i.test(name)) return AvatarColor.ORANGE
  if (/^[h-mз-о]/i.test(name)) return AvatarColor.GREEN
  return /^[n-tп-ч]/i.test(name) ? AvatarColor.BLUE : AvatarColor.RED
}

export const generateAvatarGradient = (name?: string | null) => AVATAR_GRADIENT_MAP[generateAvatarColor(name)]
