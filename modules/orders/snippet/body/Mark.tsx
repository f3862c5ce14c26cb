import {memo} from 'react'
import type {ImageStyle} from 'react-native'
import {type ColorName, useTheme} from '~/shared/ui/uikit'
import type {SizedIcon} from '~/shared/ui/uikit/icons'

export interface MarkLook {
  icon: SizedIcon
  color: ColorName
}

/** An icon in a colour of the theme. A recycled row mostly keeps its icons, and they are not drawn again. */
export const Mark = memo(function Mark({icon: Icon, color, style}: MarkLook & {style?: ImageStyle}) {
  return <Icon color={useTheme().colors[color]} style={style} />
})
