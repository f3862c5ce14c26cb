import {useEffect, useRef} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {answerAsTold} from '../recorder'
import type {AdBanner as Contract} from './contract'

/** A plain box in the place of an ad. */
export const AdBanner: Contract = props => {
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    let isShown = true
    const {adUnitId, adRequest} = latest.current
    answerAsTold('ads', 'load', [adUnitId, adRequest], undefined).then(
      () => {
        if (!isShown) return
        latest.current.onAdLoaded()
        latest.current.onAdImpression()
      },
      (error: Error) => isShown && latest.current.onAdFailedToLoad(error.message),
    )
    return () => {
      isShown = false
    }
  }, [])

  return (
    <View style={[styles.banner, props.size]}>
      <Text onPress={props.onAdClicked}>Реклама</Text>
      <Text accessibilityLabel="Закрыть рекламу" onPress={props.onAdClose}>
        ✕
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: '#E9EBF5',
  },
})
