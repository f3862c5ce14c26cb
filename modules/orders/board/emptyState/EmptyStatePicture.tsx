/*
 * Draws the picture of an empty board: a photo for one key, for the others line art on a round
 * background. A drawing is plain path data, filled shapes and open lines, and gets its colours
 * here from the theme.
 */
import {Image} from 'react-native'
import Svg, {Circle, G, Path} from 'react-native-svg'
import {EmptyStateImageKey as Key} from '~/entities/ke-orders-entity'
import {useTheme} from '~/shared/ui/uikit'
import {
  BanESImage,
  DefaultESImage,
  type Drawing,
  FiltersESImage,
  LoupeESImage,
  MapESImage,
  SpecialtiesESImage,
  WorkingHoursESImage,
} from './drawings'

const SIZE = 128
const SQUARE = {width: SIZE, height: SIZE}

/**
 * The key type is unknown so that any string, null or undefined can be looked up as it comes.
 */
const DRAWINGS = new Map<unknown, Drawing>([
  [Key.DEFAULT, DefaultESImage],
  [Key.FILTERS, FiltersESImage],
  [Key.MAP, MapESImage],
  [Key.SPECIALTIES, SpecialtiesESImage],
  [Key.BAN, BanESImage],
  [Key.ZELKO_STANDARD_EMPTY_WORKING_HOURS, WorkingHoursESImage],
])

const whereAreYou: number = require('~/shared/ui/uikit-rke/pictures/images/whereAreYou.png')

/** A key that this version of the app doesn't know gets the loupe. */
export function EmptyStatePicture({imageKey}: {imageKey?: string | null}) {
  const {colors} = useTheme()
  if (imageKey === Key.ZELKO_STANDARD_EMPTY_STATE) {
    return <Image source={whereAreYou} resizeMode="contain" style={SQUARE} />
  }

  // The lines come after the shapes, and so lie on top of them.
  const {shapes, lines} = DRAWINGS.get(imageKey) ?? LoupeESImage
  return (
    <Svg {...SQUARE} testID="empty_state_picture">
      <Circle cx={SIZE / 2} cy={SIZE / 2} r={SIZE / 2} fill={colors.g250} />
      <G stroke={colors.g500} strokeWidth={3} strokeLinecap="round" strokeLinejoin="round">
        {shapes.map(shape => (
          <Path key={shape} d={shape} fill={colors.g100} />
        ))}
        <Path d={lines} fill="none" />
      </G>
    </Svg>
  )
}
