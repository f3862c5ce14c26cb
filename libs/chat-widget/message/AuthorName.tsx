import {StyleSheet} from 'react-native'
import type {TypographyProps} from '~/shared/ui/uikit'
import {Typography} from '../primitives/Typography'

interface Props extends Pick<TypographyProps, 'allowFontScaling' | 'color' | 'font'> {
  name?: string | null
}

/** For a host that wants a line with the author above the messages. */
export function AuthorName({name, allowFontScaling, color = 'g400', font = 'BodyS'}: Props) {
  return (
    <Typography allowFontScaling={allowFontScaling} color={color} font={font} style={styles.name}>
      {name}
    </Typography>
  )
}

const styles = StyleSheet.create({name: {marginBottom: 4}})
