/*
 * Draws a circular arc in SVG over an optional background track, with the children centred on top.
 * Both circles share one geometry and differ in how much of the sweep their dash covers, so the
 * track is simply the arc at 100 percent.
 */
import type {PropsWithChildren} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Svg, {Circle, G, type Linecap} from 'react-native-svg'
import {GlobalStyles} from '../styles/GlobalStyles'

export interface ProgressRingProps extends PropsWithChildren {
  size: number
  /** Of the arc. */
  width: number
  backgroundWidth?: number
  tintColor?: string
  backgroundColor?: string
  /** Where the arc starts, in degrees clockwise from the top. */
  rotation?: number
  lineCap?: Linecap
  arcSweepAngle?: number
  /** From 0 to 100. */
  fill: number
  style?: StyleProp<ViewStyle>
}

export function ProgressRing({
  size,
  width,
  backgroundWidth = width,
  tintColor = 'black',
  backgroundColor,
  rotation = 0,
  lineCap,
  arcSweepAngle = 360,
  fill,
  style,
  children,
}: ProgressRingProps) {
  const centre = size / 2
  // A stroke straddles its circle, so half of the thicker one is taken off to keep it inside the
  // box: size 100 and width 10 give a radius of 45.
  const radius = centre - Math.max(width, backgroundWidth) / 2
  const circumference = 2 * Math.PI * radius
  // One dash makes the arc, and a gap as long as the circumference keeps a second from showing. At
  // radius 45 the circumference is about 283, so 25 percent of a full sweep is a dash of about 71.
  const arc = (percent: number) => ({
    cx: centre,
    cy: centre,
    r: radius,
    fill: 'none',
    strokeLinecap: lineCap,
    strokeDasharray: [(circumference * arcSweepAngle * percent) / 360 / 100, circumference],
  })

  // SVG circles start at three o'clock, so 90 degrees are taken off to start at the top.
  return (
    <View style={style}>
      <Svg width={size} height={size}>
        <G transform={`rotate(${rotation - 90} ${centre} ${centre})`}>
          {backgroundColor ? (
            <Circle {...arc(100)} stroke={backgroundColor} strokeWidth={backgroundWidth} />
          ) : null}
          {fill > 0 && <Circle {...arc(fill)} stroke={tintColor} strokeWidth={width} />}
        </G>
      </Svg>
      <View style={[StyleSheet.absoluteFill, GlobalStyles.centeredContent]}>{children}</View>
    </View>
  )
}
