import {StyleSheet} from 'react-native'
import {Typography} from '~/shared/ui/uikit'

/** Stands inside a text and takes its font. */
export function InlineLink({text, onPress}: {text: string; onPress(): void}) {
  return (
    <Typography role="link" font="inherit" color="g500" style={styles.link} onPress={onPress}>
      {text}
    </Typography>
  )
}

const styles = StyleSheet.create({link: {textDecorationLine: 'underline'}})
