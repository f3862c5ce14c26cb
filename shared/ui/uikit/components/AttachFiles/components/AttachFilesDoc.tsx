/*
 * Draws a tile for a document: a faded icon over its file name, inside the shared tile box. One
 * size decides the icon, the ending of its test id and the room for the name together, so an "m"
 * tile shows up to 23 letters and an "s" tile up to 15.
 */
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'
import {Typography} from '../../Typography/Typography'
import {shortFileName} from '../shortFileName'
import {getTileContent} from '../tileSizes'
import {BaseBox, type TileProps} from './BaseBox'
import {tileStyleSheet} from './tileStyleSheet'

export interface AttachFilesDocProps extends TileProps {
  filename: string
}

export function AttachFilesDoc({filename, ...tile}: AttachFilesDocProps) {
  const styles = useStyleSheet(tileStyleSheet)
  const {iconSize, testIdEnding, longestName} = getTileContent(tile.size)
  return (
    <BaseBox {...tile}>
      <LegacyIcon
        testID={`uiAttachFilesDocIcon${testIdEnding}`}
        iconName="document"
        size={iconSize}
        color="textPrimary"
        style={styles.icon}
      />
      <Typography testID="uiAttachFilesDocName" font="BodyS" style={[styles.caption, styles.docCaption]}>
        {shortFileName(filename, longestName)}
      </Typography>
    </BaseBox>
  )
}
