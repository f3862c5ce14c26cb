/*
 * Draws the kit's text, with font scaling taken from the chat's options unless the caller decides
 * it.
 */
import {Typography as KitTypography, type TypographyProps} from '~/shared/ui/uikit'
import {useOptions} from '../options/options'

export function Typography({allowFontScaling, ...props}: TypographyProps) {
  const {layout} = useOptions()
  // An explicit false from the caller is kept, as only null and undefined fall through to the
  // options.
  return <KitTypography {...props} allowFontScaling={allowFontScaling ?? layout.allowFontScaling} />
}
