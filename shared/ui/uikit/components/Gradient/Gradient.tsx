import {useId} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import Svg, {Defs, LinearGradient, Rect, Stop} from 'react-native-svg'

/** In percent of the box. */
interface Point {
  x: number
  y: number
}

export interface GradientProps {
  colors: readonly string[]
  /** Where each colour lies on the way from `start` to `end`, in percent. */
  locations: readonly number[]
  opacityColors?: readonly number[]
  start?: Point
  end?: Point
  /** In the notation of vector pictures: "rotate(90)". */
  gradientTransform?: string
  style?: StyleProp<ViewStyle>
}

/** Runs from left to right unless told otherwise. */
export function Gradient({
  colors,
  locations,
  opacityColors,
  start = {x: 0, y: 0},
  end = {x: 100, y: 0},
  gradientTransform,
  style,
}: GradientProps) {
  // In a browser all pictures of the page share their identifiers.
  const id = `grad${useId()}`
  const stops = colors.map((color, index) => ({
    offset: `${locations[index] ?? 0}%`,
    stopColor: color,
    stopOpacity: opacityColors?.[index],
  }))
  return (
    <View style={style}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient
            id={id}
            x1={`${start.x}%`}
            y1={`${start.y}%`}
            x2={`${end.x}%`}
            y2={`${end.y}%`}
            gradientTransform={gradientTransform}
          >
            {stops.map(stop => (
              <Stop key={Object.values(stop).join()} {...stop} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  )
}
