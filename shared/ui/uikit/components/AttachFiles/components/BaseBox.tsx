/*
 * Lays out the frame that the tiles share: a tap area, a rounded square in it with the content
 * centred, and an optional close button over the corner. The button has a tap area of its own
 * inside the tile's.
 */
import type {PropsWithChildren} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {useTheme} from '../../../theme/useTheme'
import {SIZES, type TileSize} from '../tileSizes'
import {CloseButton} from './CloseButton'
import {useTapArea} from './useTapArea'

export interface TileProps {
  /** Without it the tile is as wide as its parent. */
  size?: TileSize
  onPress?: () => void
  /**
   * Decides alone whether the button is drawn; `onClose` without it is never called.
   */
  hasCloseButton?: boolean
  onClose?: () => void
  backgroundMode?: 'white' | 'default'
  style?: StyleProp<ViewStyle>
  /** Of the square inside the tap area. */
  additionalDefaultContentWrapperStyles?: StyleProp<ViewStyle>
  testID?: string
}

export function BaseBox({
  size,
  onPress,
  hasCloseButton,
  onClose,
  backgroundMode,
  style,
  additionalDefaultContentWrapperStyles,
  testID,
  children,
}: PropsWithChildren<TileProps>) {
  const {colors, INTERNAL_highlightStyle} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const TapArea = useTapArea()
  const backgroundColor = backgroundMode === 'white' ? colors.controlTertiary : colors.controlSecondary

  // The size comes after `style` and wins over it: "m" gives 101 by 101. Without a size only the
  // width is set, and the height follows from the square's ratio of 1. The button stands beside
  // the square, not in it, because the square cuts off what overflows.
  return (
    <TapArea
      testID={testID}
      style={[style, size ? {width: SIZES[size], height: SIZES[size]} : styles.fullWidth]}
      onPress={onPress}
    >
      <View
        style={[
          styles.square,
          {backgroundColor},
          additionalDefaultContentWrapperStyles,
          INTERNAL_highlightStyle,
        ]}
      >
        {children}
      </View>
      {hasCloseButton && <CloseButton onPress={onClose} />}
    </TapArea>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  fullWidth: {width: '100%'},
  square: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: theme.radii.m,
    aspectRatio: 1,
  },
}))
