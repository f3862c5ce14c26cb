/*
 * Draws a heading whose font comes from the theme's headlineM through the style, which is why
 * Typography itself is told to inherit.
 */
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'

/** Over a form, in the newer type scale. */
export function Headline({text}: {text: string}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Typography role="heading" font="inherit" style={styles.headline}>
      {text}
    </Typography>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, spaces}}) => ({
  headline: {...fonts.headlineM, marginTop: spaces[6], marginBottom: spaces[4]},
}))
