/*
 * Shows a picture, a title, an optional help text and buttons in one column. The name of the image
 * selects the source, the size and the space below from `ERROR_PICTURES`, while the texts fall
 * back on general Russian ones.
 */
import {IS_ANDROID_10} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {Picture} from '~/platform/picture'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {Typography} from '../Typography/Typography'
import {ERROR_PICTURES} from './errorPictures'

export interface UnknownErrorProps extends PropsWithChildren {
  /** Any other name shows the gear. */
  image?: keyof typeof ERROR_PICTURES
  title?: string
  helpText?: string
  /**
   * Needed to drop the text, since leaving `helpText` out brings the default.
   */
  hideHelpText?: boolean
  /** Takes all the free height of the outer view and stands in its middle. */
  centered?: boolean
  style?: StyleProp<ViewStyle>
}

/** A failure with a picture. The children are its buttons. */
export function UnknownError({
  image = 'gear',
  title = 'У нас что-то сломалось',
  helpText = 'Проверьте соединение с\u00a0интернетом и\u00a0попробуйте еще\u00a0раз',
  hideHelpText,
  centered = true,
  style,
  children,
}: UnknownErrorProps) {
  // `spaceBelow` of a picture is a key into these spaces, not a length.
  const {spaces} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // The default in the parameters covers only a missing name; this covers one that is not in the
  // table.
  const {source, width, height, spaceBelow} = ERROR_PICTURES[image] ?? ERROR_PICTURES.gear
  // `centered` goes on both views: the outer one fills its parent, and the inner one fills the
  // outer and centres the content in it.
  return (
    <View style={[centered && styles.centered, style]}>
      <View style={[styles.column, centered && styles.centered]}>
        <Picture source={source} style={{width, height, marginBottom: spaces[spaceBelow]}} />
        <Typography font="HeadingS" style={styles.text}>
          {title}
        </Typography>
        {!hideHelpText && (
          <Typography color="textSecondary" style={styles.text}>
            {helpText}
          </Typography>
        )}
        {!!children && <View style={styles.buttons}>{children}</View>}
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  column: {alignItems: 'center', justifyContent: 'center', alignSelf: 'center', maxWidth: 300},
  centered: {flexGrow: 1},
  // Android 10 would draw the picture over the texts.
  text: {textAlign: 'center', zIndex: IS_ANDROID_10 ? 10 : undefined},
  buttons: {marginTop: theme.spaces[8]},
}))
