/*
 * Draws the picture of one survey option, centred on a rounded plate. The option type selects
 * strokes and a colour name from `SURVEY_PICTURES`, and the theme resolves that name, so the table
 * itself holds no colour values.
 */
import {View} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {SURVEY_PICTURES} from './surveyPictures'

const SURVEY_COMPLETED_IMAGE_LOCATOR = 'survey_completed_image'

interface Props {
  optionType?: string | null
  /** The card behind is grey, so the plate is white. */
  darkContainerMode?: boolean
}

export function ImageBySurveyOption({optionType, darkContainerMode}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // A type without an entry gives no picture and no plate either, so the caller's layout loses the
  // whole 86-point square.
  const picture = SURVEY_PICTURES[optionType ?? '']
  if (!picture) return null
  return (
    <View
      style={[styles.plate, darkContainerMode && styles.light]}
      testID={optionType === 'COMPLETED' ? SURVEY_COMPLETED_IMAGE_LOCATOR : undefined}
    >
      <Svg width={54} height={54} viewBox="0 0 48 48">
        <Circle cx={24} cy={24} r={24} fill={colors[picture.color]} />
        <Path
          d={picture.strokes}
          fill="none"
          stroke={colors.g100}
          strokeWidth={3}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  )
}

/**
 * The 54-point picture leaves (86 − 54) / 2 = 16 points on each side. `light` follows `plate` in
 * the style array, so its background wins.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii}}) => ({
  plate: {
    width: 86,
    height: 86,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
  light: {backgroundColor: colors.g100},
}))
