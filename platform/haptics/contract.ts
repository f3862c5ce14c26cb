export interface Haptics {
  /** A phone without an engine for it vibrates plainly instead. */
  play(pattern: HapticPattern): void
}

export type HapticPattern = 'impactMedium' | 'impactSoft' | 'success' | 'error'
