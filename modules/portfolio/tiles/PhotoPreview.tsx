/*
 * Draws one square tile of a photo grid: the picture, a spinner while it loads, and in select mode
 * a veil and a checkbox. The outer component boils the photo down to a URI, a flag and a side
 * length, and gives the memoized inner tile handlers that keep their identity, so a parent's
 * redraw stops there when nothing visible has changed. The selected look runs on a single animated
 * value, from which both the picture's size and the veil's opacity are derived.
 */
import {usePersistCallback} from '@vandro/hooks'
import {BooleanAnimationPresets, useBooleanAnimatedValue} from '@vandro/utils-rn'
import {memo, useCallback, useEffect, useMemo, useRef, useState} from 'react'
import {
  ActivityIndicator,
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {Picture} from '~/platform/picture'
import {CircleCheckbox, CircleCheckboxesThemes, DEFAULT_BORDER_RADIUS} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Tokens} from '~/shared/ui/uikit-rke/tokens'
import {GALLERY_GRID_MARGIN, getImagePreview, type TilePhoto, useTileSide} from './grid'
import {loadingImageStyles} from './loadingImageStyles'

const SELECTING = {...BooleanAnimationPresets.EASE_IN_OUT, duration: 100}
/**
 * The part of the side that a selected picture keeps. In a window 376 points wide a tile is (376 -
 * 4 * 4) / 3 = 120 points, and its picture shrinks to 80.
 */
const SELECTED_SHARE = 2 / 3
const VEIL_OPACITY = 0.32

interface Props {
  item: TilePhoto
  onPress?(): void
  /** Left out, a long press does nothing. It is no tap either. */
  onLongPress?(): void
  isInSelectMode?: boolean
  /** Makes the tile smaller; the gaps stay. */
  galleryGridMargin?: number
  style?: StyleProp<ViewStyle>
  index?: number
}

/** Hands the tile only what it shows, so that new handlers or a copy of the same photo don't redraw it. */
export function PhotoPreview({item, onPress, onLongPress, galleryGridMargin, ...rest}: Props) {
  const press = usePersistCallback(() => onPress?.())
  // A function even when no handler was given: Pressable reports a long hold as a press if it has
  // no long-press handler.
  const longPress = usePersistCallback(() => onLongPress?.())
  return (
    <PhotoTile
      {...rest}
      uri={getImagePreview(item)?.uri}
      isSelected={Boolean(item.selected)}
      side={useTileSide(galleryGridMargin)}
      onPress={press}
      onLongPress={longPress}
    />
  )
}

interface TileProps extends Omit<Props, 'item' | 'galleryGridMargin'> {
  uri: string | undefined
  isSelected: boolean
  side: number
}

const PhotoTile = memo(function PhotoTile(props: TileProps) {
  const {uri, isSelected, side, isInSelectMode, style, index = 0, onPress, onLongPress} = props
  const [isLoading, setIsLoading] = useState(false)
  const startLoading = useCallback(() => setIsLoading(true), [])
  const endLoading = useCallback(() => setIsLoading(false), [])
  // The same object as long as the URI stays, so the redraws that the loading flag causes don't
  // hand Picture a new source. Without a URI no Picture is mounted.
  const source = useMemo(() => (uri ? {uri} : undefined), [uri])
  const {holderSide, veilOpacity} = useSelectionLook(isSelected, side)

  // The frame keeps the full side while the holder inside it shrinks, so selecting a photo doesn't
  // move its neighbours.
  return (
    <View testID="PhotoGridCell" style={[tileStyles.frame, {width: side, height: side}, style]}>
      <Pressable
        testID={`PhotoPreview_${index}${isSelected ? '_selected' : ''}`}
        accessibilityRole="imagebutton"
        style={styles.touchArea}
        onPress={onPress}
        onLongPress={onLongPress}
      >
        <Animated.View style={[styles.holder, {width: holderSide, height: holderSide}]}>
          {source && (
            <Picture
              source={source}
              style={styles.picture}
              onLoadStart={startLoading}
              onLoadEnd={endLoading}
            />
          )}
          {isInSelectMode && <Animated.View style={[styles.veil, {opacity: veilOpacity}]} />}
        </Animated.View>
        {isLoading && <ActivityIndicator style={loadingImageStyles.activity} />}
        {isInSelectMode && (
          <CircleCheckbox
            state={isSelected ? 'selected' : 'not_selected'}
            theme={CircleCheckboxesThemes.SEMI_TRANSPARENT_BOLD}
            style={styles.checkbox}
            pointerEvents="none"
          />
        )}
      </Pressable>
    </View>
  )
})

/** A selected photo shrinks and loses its veil. */
function useSelectionLook(isSelected: boolean, side: number) {
  // Starts unselected even in a tile that mounts selected; the effect below then takes it to the
  // selected look.
  const [moveTo, selection] = useBooleanAnimatedValue(false, SELECTING)
  const target = useRef(false)

  useEffect(() => {
    // Most tiles mount unselected, in the middle of a scroll, and have nothing to animate.
    if (target.current !== isSelected) moveTo(isSelected)
    // Remembers what was last asked for, so a run of the effect with an unchanged selection starts
    // no animation.
    target.current = isSelected
  }, [isSelected, moveTo])

  return useMemo(
    () => ({
      holderSide: selection.interpolate({inputRange: [0, 1], outputRange: [side, side * SELECTED_SHARE]}),
      veilOpacity: selection.interpolate({inputRange: [0, 1], outputRange: [VEIL_OPACITY, 0]}),
    }),
    [selection, side],
  )
}

/**
 * The margins come on top of the side. With a side of 120, three tiles and their left gaps take 3
 * * 124 = 372 of 376 points, which leaves the same gap of 4 at the right edge.
 */
export const tileStyles = StyleSheet.create({
  frame: {
    marginLeft: GALLERY_GRID_MARGIN,
    marginTop: GALLERY_GRID_MARGIN,
    borderRadius: DEFAULT_BORDER_RADIUS,
    backgroundColor: COLORS.g200,
    overflow: 'hidden',
  },
})

/**
 * The touch area fills the whole frame, so the rim around a shrunken picture takes presses too.
 */
const styles = StyleSheet.create({
  touchArea: {...loadingImageStyles.container, flex: 1, alignItems: 'center', justifyContent: 'center'},
  holder: {borderRadius: DEFAULT_BORDER_RADIUS, overflow: 'hidden'},
  picture: {width: '100%', height: '100%'},
  veil: {...StyleSheet.absoluteFill, backgroundColor: Tokens.color.g500},
  checkbox: {position: 'absolute', top: 8, right: 8},
})
