/*
 * Draws one reaction as a picture, either as a plain image or as a button. The set of pictures is
 * chosen once for the screen's density, and each emoji looks its type up there.
 */
import {PixelRatio, Pressable, View} from 'react-native'
import {getMessageReactions, type ReactionType} from '~/libs/chat-widget-core'
import {LightPicture} from '~/platform/picture/LightPicture'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'

interface Props {
  type: ReactionType
  size: number
  selected?: boolean
  onPress?(): void
}

/**
 * The ratio is rounded down to a density there are pictures for: 3.5 gives '3x', 2.625 gives '2x',
 * and 1.5 gives the empty suffix.
 */
function densitySuffix(pixelRatio: number) {
  if (pixelRatio >= 3) return '3x'
  return pixelRatio >= 2 ? '2x' : ''
}

/**
 * Worked out when the module loads, and shared by all emojis.
 */
const PICTURES = getMessageReactions(densitySuffix(PixelRatio.get()))

/** A reaction that this version of the app doesn't know is an empty box. */
export function Emoji({type, size, selected, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const picture = PICTURES[type]
  // The picture has this size in either case. The box has it only when not selected: a selected
  // emoji of size 24 is a 24 picture in a box of 44.
  const square = {width: size, height: size}
  // Without a handler it must be a plain View, since a Pressable would take the touch from a
  // touchable around it, such as the chip under a bubble.
  const Box = onPress ? Pressable : View
  return (
    <Box
      role={onPress ? 'button' : 'img'}
      aria-label={picture?.alt}
      onPress={onPress}
      style={[styles.box, selected ? styles.selected : square]}
    >
      {picture && <LightPicture source={picture} resizeMode="contain" style={square} />}
    </Box>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii}}) => ({
  box: {alignItems: 'center', justifyContent: 'center', borderRadius: radii.xxl},
  selected: {width: 44, height: 44, backgroundColor: colors.g100},
}))
