/*
 * Draws a picture of a set size with an optional status dot in its corner. The outer view takes
 * its box from the size tables, `AvatarImage` fills it, and the dot is a sibling laid over it.
 * Normally a picture with a dot goes through `MaskedWrapper`, which cuts a hole at the dot's
 * place; the simplified form leaves the picture whole and lets the dot bring its own ring.
 */
import type {Ref} from 'react'
import {View, type ViewProps} from 'react-native'
import {useTheme} from '../../theme/useTheme'
import {
  type AvatarSize,
  BaseCircleImageStylesBySize,
  BaseImageStylesBySize,
  CircleDiameterBySize,
  getBaseImageStyles,
} from './avatarSizes'
import {AvatarImage, type AvatarImageProps} from './components/AvatarImage/AvatarImage'
import {Indicator} from './components/Indicator'
import {MaskedWrapper} from './components/MaskedWrapper'
import {getAvatarBackgroundColorByPlaceholderLetter} from './letterColor'

export interface AvatarProps extends AvatarImageProps, Pick<ViewProps, 'style' | 'onLayout' | 'testID'> {
  ref?: Ref<View>
  size?: AvatarSize
  circled?: boolean
  /** Cheaper to draw in long lists: no skeleton, and a ring around the dot in place of a cut-out. */
  simplified?: boolean
  /** A green dot. It wins over the red one. */
  isOnline?: boolean
  /** A red dot. */
  hasNotify?: boolean
}

export function Avatar({
  ref,
  size = 'm',
  circled = false,
  simplified = false,
  isOnline = false,
  hasNotify = false,
  style,
  onLayout,
  testID,
  ...imageProps
}: AvatarProps) {
  const {INTERNAL_highlightStyle} = useTheme()
  const hasDot = isOnline || hasNotify
  // One object feeds both the hole and the dot, so they agree on place and size. `online` alone
  // picks colour and corner: with both flags set the dot is green and at the bottom.
  const dot = {size, circled, online: isOnline}
  const picture = <AvatarImage {...imageProps} size={size} circled={circled} simplified={simplified} />

  return (
    <View
      ref={ref}
      testID={testID}
      style={[style, getBaseImageStyles(size, circled), INTERNAL_highlightStyle]}
      onLayout={onLayout}
    >
      {hasDot && !simplified ? <MaskedWrapper {...dot}>{picture}</MaskedWrapper> : picture}
      {hasDot && <Indicator {...dot} simplified={simplified} />}
    </View>
  )
}

Avatar.getAvatarBackgroundColorByPlaceholderLetter = getAvatarBackgroundColorByPlaceholderLetter
Avatar.CircleDiameterBySize = CircleDiameterBySize
Avatar.BaseImageStylesBySize = BaseImageStylesBySize
Avatar.BaseCircleImageStylesBySize = BaseCircleImageStylesBySize

/** @unreached */
export {Avatar as AvatarComponent}
