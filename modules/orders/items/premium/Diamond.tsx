/*
 * Draws a static diamond of flat shapes: a full body in the middle purple, lighter and darker
 * facets over it, then a spark. Later paths cover earlier ones, so their order matters.
 */
import Svg, {Path} from 'react-native-svg'
import {useTheme} from '~/shared/ui/uikit'

export function Diamond() {
  const {colors} = useTheme()
  return (
    <Svg width={48} height={72} viewBox="0 0 48 72">
      <Path d="M10 18h28l10 14-24 30L0 32z" fill={colors.purple300} />
      <Path d="M10 18h14L14 32H0zM24 18h14l-4 14z" fill={colors.purple100} />
      <Path d="M34 32h14L24 62z" fill={colors.purple500} />
      <Path d="M40 2l2 5 5 2-5 2-2 5-2-5-5-2 5-2z" fill={colors.g100} />
    </Svg>
  )
}
