/*
 * Draws a step's title with equal space above and below. Without `center` the text keeps its
 * default alignment.
 */
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'

export function Title({text, center}: {text: string; center?: boolean}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Typography testID="title_view" font="HeadingM" style={[styles.title, center && styles.centered]}>
      {text}
    </Typography>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  title: {marginVertical: theme.spaces[6], fontWeight: '500'},
  centered: {textAlign: 'center'},
}))
