/*
 * Draws a list row that glides in a browser: `useGlide` gives the distance, and the element's own
 * `animate` plays it without another React render.
 */
import {useImperativeHandle, useRef} from 'react'
import {View} from 'react-native'
import type {GlidingRow as Contract} from './contract'
import {GLIDE_MS, useGlide} from './useGlide'

export {layoutAnimation} from './useGlide'

// What was moved again on the way goes on from there.
const GLIDE: KeyframeAnimationOptions = {duration: GLIDE_MS, easing: 'ease-in-out', composite: 'add'}

export const GlidingRow: Contract = ({ref, index, item: _item, cellKey: _cellKey, ...props}) => {
  const view = useRef<View>(null)
  useImperativeHandle<View | null, View | null>(ref, () => view.current, [])
  const element = () => (view.current instanceof HTMLElement ? view.current : undefined)
  // `offsetTop` leaves transforms out, so a glide under way doesn't distort the reading. A row
  // that goes from 500 to 400 starts at 100 px and ends at its own place.
  useGlide(
    index,
    () => element()?.offsetTop,
    distance => element()?.animate({transform: [`translateY(${distance}px)`, 'none']}, GLIDE),
  )
  return <View {...props} ref={view} />
}
