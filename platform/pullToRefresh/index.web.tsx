/*
 * Makes a scroll area's content pullable by finger or mouse. `usePull` turns the movement into a
 * distance that places the spinner at each draw, and on release passes on the last distance, which
 * decides about a refresh. From then on the owner's `refreshing` alone keeps the spinner in sight.
 */
import type {CSSProperties} from 'react'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import type {PullToRefresh as Contract} from './contract'
import {usePull} from './usePull'

const REFRESH_DISTANCE = 60
const SPINNER_SIZE = 40
const REST_DISTANCE = 56

const column: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  minHeight: 0,
  // Or the browser would pull at the whole page.
  overflow: 'hidden',
  overscrollBehavior: 'contain',
}

/** The toolkit's own one can't be pulled in a browser. */
export const PullToRefresh: Contract = props => {
  const {refreshing, onRefresh, progressViewOffset = 0, colors, tintColor, style, children} = props
  // The distance is half the finger's way, so a refresh takes a pull of 120 pixels. A pull during
  // a refresh starts no second one.
  const {distance, handlers} = usePull(released => {
    if (released >= REFRESH_DISTANCE && !refreshing) onRefresh?.()
  })

  // At rest the spinner's top is 56 - 40 = 16 pixels below the offset.
  const shownAt = refreshing ? REST_DISTANCE : distance
  return (
    <View style={[style, styles.area]}>
      <div style={distance > 0 ? {...column, userSelect: 'none'} : column} {...handlers}>
        {children}
      </div>
      {shownAt > 0 && (
        <View style={[styles.spinner, {top: progressViewOffset + shownAt - SPINNER_SIZE}]}>
          <ActivityIndicator color={colors?.[0] ?? tintColor} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  area: {overflow: 'hidden'},
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SPINNER_SIZE,
    height: SPINNER_SIZE,
    borderRadius: SPINNER_SIZE / 2,
    backgroundColor: 'white',
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
})
