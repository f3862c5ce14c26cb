/*
 * Holds the measures of an avatar by size and derives from them the place of its status dot. One
 * choice, circled or not, selects both the shape table and the offset table. The dot's style and
 * the hole in the picture are computed from the same side and offset, one from the right edge and
 * the other from the left, so a change to the tables moves both together.
 */
import type {OldFontName} from '../../tokens/oldFonts'

export type AvatarSize = 'xl' | 'l' | 'm' | 's' | 'xs' | 'xxs'

type BySize<T> = Record<AvatarSize, T>

export interface AvatarShape {
  width: number
  height: number
  borderRadius: number
}

export const BaseImageStylesBySize: BySize<AvatarShape> = {
  xl: {width: 102, height: 136, borderRadius: 18},
  l: {width: 78, height: 104, borderRadius: 18},
  m: {width: 60, height: 80, borderRadius: 18},
  s: {width: 48, height: 64, borderRadius: 12},
  xs: {width: 30, height: 40, borderRadius: 8},
  xxs: {width: 24, height: 32, borderRadius: 8},
}

export const CircleDiameterBySize: BySize<number> = {xl: 120, l: 92, m: 72, s: 44, xs: 36, xxs: 24}

const square = (side: number) => ({width: side, height: side})

/**
 * The radius is at least half the side, which makes a full circle: 120 / 2 = 60 is under 64, 44 /
 * 2 = 22 is under 24. A diameter past twice the radius would leave flat sides.
 */
export const BaseCircleImageStylesBySize: BySize<AvatarShape> = {
  xl: {...square(CircleDiameterBySize.xl), borderRadius: 64},
  l: {...square(CircleDiameterBySize.l), borderRadius: 64},
  m: {...square(CircleDiameterBySize.m), borderRadius: 64},
  s: {...square(CircleDiameterBySize.s), borderRadius: 24},
  xs: {...square(CircleDiameterBySize.xs), borderRadius: 24},
  xxs: {...square(CircleDiameterBySize.xxs), borderRadius: 24},
}

export const BaseIndicatorStylesBySize: BySize<{width: number; height: number}> = {
  xl: square(16),
  l: square(16),
  m: square(12),
  s: square(12),
  xs: square(12),
  xxs: square(8),
}

/**
 * Distance inward from the right edge and from the top or bottom one; a negative value lets the
 * dot stick out of the box.
 */
export const IndicatorOffsetBySize: BySize<number> = {xl: 0, l: 0, m: 1, s: 0, xs: -1, xxs: -1}

export const IndicatorOffsetAtCircleAvatarBySize: BySize<number> = {xl: 12, l: 8, m: 7, s: 1, xs: 0, xxs: 0}

const LETTER_FONTS: Partial<BySize<OldFontName>> = {
  xl: 'HeadingXL',
  l: 'HeadingXL',
  m: 'HeadingL',
  s: 'HeadingS',
}

/**
 * `xs` and `xxs` have no entry and take the fallback.
 */
export const getPlaceholderLetterFontByAvatarSize = (size: AvatarSize) => LETTER_FONTS[size] ?? 'HeadingXS'

export const getBaseImageStyles = (size: AvatarSize, circled: boolean) =>
  (circled ? BaseCircleImageStylesBySize : BaseImageStylesBySize)[size]

export const getIndicatorBorderWidth = (size: AvatarSize) => (size === 'xl' || size === 'l' ? 3 : 2)

const getIndicatorOffset = (size: AvatarSize, circled: boolean) =>
  (circled ? IndicatorOffsetAtCircleAvatarBySize : IndicatorOffsetBySize)[size]

/** The online dot stands at the bottom, a notice at the top. */
export function getBaseIndicatorStyles(size: AvatarSize, circled: boolean, online: boolean) {
  const offset = getIndicatorOffset(size, circled)
  return {...BaseIndicatorStylesBySize[size], right: offset, ...(online ? {bottom: offset} : {top: offset})}
}

/** Where the picture is cut out for the dot, from its top left corner. */
export function getMaskDimensions(size: AvatarSize, circled: boolean, online: boolean) {
  // Turns the right offset into a left one: a circled `l` with a notice gives x = 92 - 16 - 8 = 68
  // and y = 8.
  const {width, height} = getBaseImageStyles(size, circled)
  const side = BaseIndicatorStylesBySize[size].width
  const offset = getIndicatorOffset(size, circled)
  return {
    containerWidth: width,
    containerHeight: height,
    indicatorDimension: side,
    indicatorX: width - side - offset,
    indicatorY: online ? height - side - offset : offset,
  }
}
