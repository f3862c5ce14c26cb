/*
 * Draws a list row that glides on a phone. `useGlide` reports how far back the last place lies,
 * that distance becomes a `glide` in the state, and a layout effect runs its offset down to 0.
 */
import {useImperativeHandle, useLayoutEffect, useRef, useState} from 'react'
import {Animated, Easing, type View} from 'react-native'
import type {GlidingRow as Contract} from './contract'
import {GLIDE_MS, useGlide} from './useGlide'

export {layoutAnimation} from './useGlide'

const SOFT = Easing.inOut(Easing.ease)

/**
 * `left` works out from the clock what the native side has yet to cover. Halfway through a glide
 * of 100 it gives 50, so a further move of 40 the same way starts at 90.
 */
function startGlide(distance: number) {
  const begin = Date.now()
  const passed = () => Math.min((Date.now() - begin) / GLIDE_MS, 1)
  return {offset: new Animated.Value(distance), left: () => distance * (1 - SOFT(passed()))}
}

export const GlidingRow: Contract = ({ref, index, item: _item, cellKey: _cellKey, style, ...props}) => {
  const view = useRef<View>(null)
  useImperativeHandle<View | null, View | null>(ref, () => view.current, [])
  const [glide, setGlide] = useState<ReturnType<typeof startGlide>>()

  function readTop() {
    let top: number | undefined
    // It calls back before it returns.
    view.current?.measure((_x, y) => {
      top = y
    })
    return top
  }
  // What was moved again on the way goes on from there.
  useGlide(index, readTop, distance => setGlide(last => startGlide(distance + (last?.left() ?? 0))))

  useLayoutEffect(() => {
    if (!glide) return
    const run = Animated.timing(glide.offset, {
      toValue: 0,
      duration: GLIDE_MS,
      easing: SOFT,
      useNativeDriver: true,
    })
    // A stopped run reports `finished` as false, so a glide that was replaced doesn't clear the
    // one that follows it.
    run.start(({finished}) => finished && setGlide(undefined))
    return () => run.stop()
  }, [glide])

  const place = glide && {transform: [{translateY: glide.offset}]}
  return <Animated.View {...props} ref={view} style={[style, place]} />
}
