import {useSyncExternalStore} from 'react'
import {Dimensions, StyleSheet, useWindowDimensions, View} from 'react-native'
import {SafeAreaFrameContext, SafeAreaInsetsContext, useSafeAreaInsets} from 'react-native-safe-area-context'
import type {Phone} from '../phone/contract'
import type {InsetsProvider as InnerProvider, ScreenProvider as Provider, Screen, UseInsets} from './contract'
import {changeInsets, currentInsets, onInsetsChange} from './insets'
import {changeTextSize, textSize} from './textSize'

export const screen: Screen = {
  size: () => Dimensions.get('screen'),
  window: () => ({...Dimensions.get('window'), fontScale: textSize()}),
  initialInsets: currentInsets,
  insets: currentInsets,
}

/** Fills the library's contexts itself, because the library's own provider would measure the browser window. */
export const ScreenProvider: Provider = ({children}) => {
  const insets = useSyncExternalStore(onInsetsChange, currentInsets)
  const {width, height} = useWindowDimensions()
  return (
    <View style={styles.fill}>
      <SafeAreaFrameContext.Provider value={{x: 0, y: 0, width, height}}>
        <SafeAreaInsetsContext.Provider value={insets}>{children}</SafeAreaInsetsContext.Provider>
      </SafeAreaFrameContext.Provider>
    </View>
  )
}

export const useInsets: UseInsets = useSafeAreaInsets
export const InsetsProvider: InnerProvider = SafeAreaInsetsContext.Provider

export const screenHand: Pick<Phone, 'insets' | 'textSize'> = {insets: changeInsets, textSize: changeTextSize}

const styles = StyleSheet.create({fill: {flex: 1}})
