/*
 * Draws the inside of a chip: a backdrop in the variant's colour and, over it, a row of text with
 * optional icons. The variant decides the colours of text and icons together, and the size picks
 * the text component. While the chip is selected, the backdrop ignores the press animation.
 */
import {StyleSheet, type ViewStyle} from 'react-native'
import type {AnimatedStyle} from 'react-native-reanimated'
import {useTheme} from '../../theme/useTheme'
import {inheritProps} from '../../utils/inheritProps'
import {FeedbackBackdrop} from '../Button/FeedbackBackdrop'
import {getStyleByVariant} from '../Button/getStyleByVariant'
import {SmallTextRow} from '../SmallTextRow/SmallTextRow'
import {TextRow} from '../TextRow/TextRow'
import type {ChipProps} from './chipProps'

interface Props
  extends Pick<
    ChipProps,
    'children' | 'size' | 'variant' | 'isSelected' | 'iconLeft' | 'iconRight' | 'textStyle'
  > {
  /** The tint's opacity under a press. */
  backdropStyle: AnimatedStyle<ViewStyle>
}

export function ChipContent({
  size,
  variant = 'secondary',
  isSelected,
  iconLeft,
  iconRight,
  textStyle,
  backdropStyle,
  children,
}: Props) {
  const {colors} = useTheme()
  const {backgroundColor, textColor} = getStyleByVariant(variant)
  // `textColor` is a name in the theme: the row takes the name, the icons need the colour behind
  // it.
  const iconProps = {color: colors[textColor]}
  // Shared by both text components, so a change here reaches chips of every size.
  const row = {
    leading: inheritProps(iconLeft, iconProps),
    trailing: inheritProps(iconRight, iconProps),
    color: textColor,
    numberOfLines: 1,
    style: [styles.row, textStyle],
    children,
  }
  return (
    <>
      {/* Built anew with the selection: a view keeps the last opacity of an animated style that is taken away. */}
      <FeedbackBackdrop
        key={String(isSelected)}
        color={backgroundColor}
        style={!isSelected && backdropStyle}
      />
      {size === 'l' ? <TextRow {...row} /> : <SmallTextRow {...row} typographyStyle={styles.centred} />}
    </>
  )
}

const styles = StyleSheet.create({
  row: {paddingVertical: 0},
  centred: {flexGrow: 1, textAlign: 'center'},
})
