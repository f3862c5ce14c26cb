/*
 * Hands its props to a View; the caller's style comes after the row's.
 */
import type {ComponentProps} from 'react'
import {View} from 'react-native'
import {GlobalStyles} from '../styles/GlobalStyles'

export function FlexRow({style, ...rest}: ComponentProps<typeof View>) {
  return <View {...rest} style={[GlobalStyles.flexInRow, style]} />
}
