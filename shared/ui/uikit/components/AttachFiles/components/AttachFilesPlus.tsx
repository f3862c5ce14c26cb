/*
 * Draws the tile that invites the user to add a file: an icon over a help text, in a dashed frame.
 * The tap itself is the caller's, through `onPress`.
 */
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'
import {Typography, type TypographyProps} from '../../Typography/Typography'
import {getTileContent} from '../tileSizes'
import {BaseBox, type TileProps} from './BaseBox'
import {tileStyleSheet} from './tileStyleSheet'

export interface AttachFilesPlusProps extends TileProps {
  helpText?: string
  textProps?: TypographyProps
}

export function AttachFilesPlus({helpText = 'Добавить фото', textProps, ...tile}: AttachFilesPlusProps) {
  const styles = useStyleSheet(tileStyleSheet)
  const {iconSize, testIdEnding} = getTileContent(tile.size)
  // The fixed `testID` comes after the caller's props, so one passed in has no effect. In the
  // caption `textProps` may replace the font, while its style is added last to the tile's own.
  return (
    <BaseBox
      {...tile}
      testID="uiAttachFilesPlusPressable"
      additionalDefaultContentWrapperStyles={styles.plusSquare}
    >
      <LegacyIcon
        testID={`uiAttachFilesPlusIcon${testIdEnding}`}
        iconName="plusCircle"
        size={iconSize}
        color="textPrimary"
        style={styles.icon}
      />
      <Typography
        font="BodySSemiBold"
        {...textProps}
        style={[styles.caption, styles.plusCaption, textProps?.style]}
      >
        {helpText}
      </Typography>
    </BaseBox>
  )
}
