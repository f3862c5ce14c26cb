import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {location} from '../location'
import type {MapPoint} from './contract'
import {MapMarker} from './MapMarker'

/** The phone's own position on the map of a browser. */
export function UserPosition() {
  const [point, setPoint] = useState<MapPoint>()

  useEffect(() => {
    location.getCurrentPosition('balanced', false).then(
      ({coords}) => setPoint({lat: coords.latitude, lon: coords.longitude}),
      // A phone that doesn't know where it is shows nothing.
      () => undefined,
    )
  }, [])

  return (
    point && (
      <MapMarker point={point}>
        <View style={styles.dot} />
      </MapMarker>
    )
  )
}

const styles = StyleSheet.create({
  dot: {
    width: 16,
    height: 16,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: 8,
    backgroundColor: '#4285F4',
  },
})
