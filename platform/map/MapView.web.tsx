/*
 * Draws the map in a browser. The camera lives in the sheet: gestures and `moveCamera` change it
 * there, and the reports read it back from there. The markers are laid out around the sheet's
 * origin, which reaches them through `Surface`, while a drag only changes the shift of the element
 * around them. Gestures report at once as a person's, the opening and `moveCamera` a moment later
 * as the app's.
 */
import {type CSSProperties, useEffect, useImperativeHandle, useRef} from 'react'
import {View} from 'react-native'
import {CityPlan} from './CityPlan'
import type {MapView as Contract} from './contract'
import {Surface} from './surface'
import {UserPosition} from './UserPosition'
import {useGestures} from './useGestures'
import {useSheet} from './useSheet'

const paper: CSSProperties = {
  position: 'absolute',
  inset: 0,
  overflow: 'hidden',
  touchAction: 'none',
  backgroundColor: '#EDF1E7',
  userSelect: 'none',
}

/**
 * The sheet's zero lies in the middle of the view, the place from which `pointAt` counts too.
 */
const middle: CSSProperties = {position: 'absolute', left: '50%', top: '50%'}

/** A simple plan of the city with the markers on it. */
export const MapView: Contract = props => {
  const {ref, initialCamera, showsUserPosition, onCameraPositionChange, children, style, testID, onLayout} =
    props
  const view = useRef<HTMLDivElement>(null)
  const sheet = useSheet(initialCamera)
  const report = (finished: boolean, isByPerson: boolean) =>
    onCameraPositionChange?.({...sheet.readCamera(), finished, isByPerson})
  const gestures = useGestures(sheet, props, finished => report(finished, true))

  // As on a phone, the map tells where it has opened.
  const latestReport = useRef(report)
  // Renewed at each drawing, so that the timer set after the first one calls the handler that is
  // current when it fires.
  latestReport.current = report
  useEffect(() => {
    const telling = setTimeout(() => latestReport.current(true, false))
    return () => clearTimeout(telling)
  }, [])

  useImperativeHandle(ref, () => ({
    async getVisibleRegion() {
      const {clientWidth = 0, clientHeight = 0} = view.current ?? {}
      // Offsets count from the middle, with y growing downwards: in a view of 400 by 600 the top
      // right corner is (200, -300).
      const [x, y] = [clientWidth / 2, clientHeight / 2]
      return {topRight: sheet.pointAt({x, y: -y}), bottomLeft: sheet.pointAt({x: -x, y})}
    },
    getCameraPosition: sheet.readCamera,
    moveCamera(to) {
      sheet.moveTo(to)
      // What follows the 0 goes to `report`: finished, and not by a person. The sheet has jumped
      // there already, so a duration has no effect here.
      setTimeout(report, 0, true, false)
    },
  }))

  const {x, y} = sheet.shift
  return (
    <View style={style} testID={testID} onLayout={onLayout}>
      <div ref={view} style={paper} {...gestures}>
        <div style={{...middle, transform: `translate(${x}px, ${y}px)`}}>
          <Surface value={sheet.origin}>
            <CityPlan />
            {children}
            {showsUserPosition && <UserPosition />}
          </Surface>
        </div>
      </div>
    </View>
  )
}
