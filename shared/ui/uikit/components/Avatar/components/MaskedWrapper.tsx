import type {PropsWithChildren} from 'react'
import Svg, {Circle, Mask, Rect} from 'react-native-svg'
import {MaskedView} from '~/platform/maskedView'
import {type AvatarSize, getMaskDimensions} from '../avatarSizes'

interface Props extends PropsWithChildren {
  size: AvatarSize
  circled: boolean
  online: boolean
}

/** Cuts a circle out of the picture, under the status dot. */
export function MaskedWrapper({size, circled, online, children}: Props) {
  const mask = getMaskDimensions(size, circled, online)
  const area = {width: mask.containerWidth, height: mask.containerHeight}
  const radius = mask.indicatorDimension / 2
  const drawing = (
    <Svg {...area}>
      {/* Avatars may share the identifier: a browser takes each mask as a picture of its own. */}
      <Mask id="cutOut">
        <Rect {...area} fill="white" />
        <Circle cx={mask.indicatorX + radius} cy={mask.indicatorY + radius} r={radius} fill="black" />
      </Mask>
      <Rect {...area} fill="black" mask="url(#cutOut)" />
    </Svg>
  )
  return <MaskedView maskElement={drawing}>{children}</MaskedView>
}
