/*
 * Draws a tile for a failed load: a refresh icon over an error text. It does nothing about the
 * failure itself; a retry is whatever the caller passes as `onPress`.
 */
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {LegacyIcon} from '../../LegacyIcon/LegacyIcon'
import {Typography} from '../../Typography/Typography'
import {getTileContent} from '../tileSizes'
import {BaseBox, type TileProps} from './BaseBox'
import {tileStyleSheet} from './tileStyleSheet'

export function AttachFilesError(props: TileProps) {
  const styles = useStyleSheet(tileStyleSheet)
  const {iconSize} = getTileContent(props.size)
  // The box lays this style after its own background, so the error colour wins over
  // `backgroundMode`.
  return (
    <BaseBox {...props} additionalDefaultContentWrapperStyles={styles.errorSquare}>
      <LegacyIcon iconName="refresh" size={iconSize} color="errorText" style={styles.icon} />
      <Typography
        testID="uiAttachFilesErrorText"
        font="BodySSemiBold"
        color="errorText"
        style={styles.caption}
      >
        Ошибка загрузки
      </Typography>
    </BaseBox>
  )
}
