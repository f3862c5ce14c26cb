/*
 * Fills an avatar's shape with the first thing it has: a photo, a letter or a stock silhouette.
 * The three branches share one `shape` from the size tables, so the box starts from the same
 * measures whichever is drawn. `imageStyle` comes last in each, and can therefore override the
 * shape or the background.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useTheme} from '../../../../theme/useTheme'
import {Image} from '../../../Image/Image'
import {Typography} from '../../../Typography/Typography'
import {type AvatarSize, getBaseImageStyles, getPlaceholderLetterFontByAvatarSize} from '../../avatarSizes'
import {PLACEHOLDER_BY_SIZE_MAP} from './placeholders'

export interface AvatarImageProps {
  source?: number | {uri?: string | null} | null
  /** Shown without a photo. Its background colour goes into `imageStyle`. */
  placeholderLetter?: string | null
  /** The background where there is neither a photo nor a letter. */
  placeholderVariant?: 'dark' | 'bright'
  imageStyle?: StyleProp<ViewStyle>
}

interface Props extends AvatarImageProps {
  size: AvatarSize
  circled: boolean
  simplified: boolean
}

/** The photo; without one the letter; without that a silhouette. */
export function AvatarImage({
  size,
  circled,
  simplified,
  source,
  placeholderLetter,
  placeholderVariant,
  imageStyle,
}: Props) {
  const {colors} = useTheme()
  const shape = getBaseImageStyles(size, circled)
  // A null source and a null or empty `uri` both end up falsy here, so they lead to the letter
  // instead of a blank picture.
  const photo = typeof source === 'number' ? source : source?.uri && {uri: source.uri}

  if (photo) {
    return (
      <>
        <Image
          testID="uiAvatarImage"
          source={photo}
          resizeMode="cover"
          hasSkeleton={!simplified}
          style={[shape, imageStyle]}
        />
        <View style={[shape, styles.frame]} />
      </>
    )
  }

  // An empty letter counts as none and falls through to the silhouette.
  if (placeholderLetter) {
    return (
      <View style={[shape, styles.letterBox, imageStyle]}>
        <Typography
          font={getPlaceholderLetterFontByAvatarSize(size)}
          color="textInvertedPrimary"
          style={styles.letter}
        >
          {placeholderLetter}
        </Typography>
      </View>
    )
  }

  // Without a variant the result is the same as for `dark`.
  const backgroundColor =
    placeholderVariant === 'bright' ? colors.backgroundPrimary : colors.backgroundSecondary
  return (
    <Image
      testID="uiAvatarEmptyImage"
      source={PLACEHOLDER_BY_SIZE_MAP[size]}
      resizeMode="center"
      hasSkeleton={!simplified}
      style={[shape, {backgroundColor}, imageStyle]}
    />
  )
}

/**
 * `frame` lies over the photo as a hairline edge and takes no room in the layout.
 */
const styles = StyleSheet.create({
  frame: {position: 'absolute', borderWidth: 0.5, borderColor: 'rgba(24, 24, 24, 0.08)'},
  letterBox: {justifyContent: 'center'},
  letter: {textAlign: 'center'},
})
