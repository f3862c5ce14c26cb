import type {LoadFailureProps} from '@vandro/ke-common/loading/lazyComponent'
import {getCurrentScreen} from '@vandro/ke-common/store/appSlice'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {back} from '~/platform/back'
import {NetworkError} from '~/shared/errors'

/** The app can be used without its overlays: once this is left, their code is asked for quietly on each new screen. */
export function OverlaysLoadFailure({onRetry}: LoadFailureProps) {
  const [isLeft, setLeft] = useState(false)
  const currentScreen = useAppSelector(getCurrentScreen)

  useEffect(() => {
    if (isLeft) return
    return back.subscribe(() => {
      setLeft(true)
      return true
    })
  }, [isLeft])

  useEffect(() => {
    if (isLeft && currentScreen) onRetry()
  }, [isLeft, currentScreen, onRetry])

  if (isLeft) return null
  return (
    <View style={StyleSheet.absoluteFill}>
      <NetworkError onRetryPress={onRetry} onBackPress={() => setLeft(true)} />
    </View>
  )
}
