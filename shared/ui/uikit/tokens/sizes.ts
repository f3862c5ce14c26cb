export type Breakpoint = 's' | 'm'

/** A screen is "m" when it is at least as wide and as high as the `m` entry. */
export const breakpoints = {
  ios: {s: {width: 0, height: 0}, m: {width: 375, height: 668}},
  android: {s: {width: 0, height: 0}, m: {width: 360, height: 760}},
}

const steps = {
  1: 4,
  2: 8,
  3: 12,
  4: 16,
  5: 20,
  6: 24,
  7: 28,
  8: 32,
  9: 36,
  10: 40,
  11: 44,
  12: 48,
  13: 52,
  14: 56,
  15: 60,
  16: 64,
  17: 68,
  18: 72,
  19: 76,
  20: 80,
}

export const spaces = {s: steps, m: steps}

export const radius = {xxs: 4, xs: 8, s: 12, m: 16, l: 20, xl: 24, xxl: 32, xxxl: 40}

export const grids = {
  s: {
    containerHorizontalContent: 16,
    containerHorizontalText: 20,
    containerVerticalText: 24,
    containerVerticalContent: 16,
  },
  m: {
    containerHorizontalContent: 24,
    containerHorizontalText: 28,
    containerVerticalText: 32,
    containerVerticalContent: 24,
  },
}

export const opacity = {disabled: 0.5}
