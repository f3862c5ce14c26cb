/*
 * Plays a haptic by a short kind name, which `PATTERNS` translates into the name `haptics.play`
 * takes.
 */
import {haptics} from '~/platform/haptics'

const PATTERNS = {
  single: 'impactMedium',
  singleSoft: 'impactSoft',
  success: 'success',
  error: 'error',
} as const

export type VibroKind = keyof typeof PATTERNS

export const Vibro = {
  play: (kind: VibroKind) => haptics.play(PATTERNS[kind]),
}
