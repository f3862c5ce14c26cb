/*
 * Wraps rows in a scroll view with the shared side insets, and passes its content style through
 * useEndAboveBar with extra bottom padding on Android only.
 */
import {IS_ANDROID} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {ScrollView} from 'react-native'
import {useTheme} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {rowStyles} from './rowStyles'

/** Scrolls the rows of a screen. */
export function RowList({children}: PropsWithChildren) {
  const {spaces} = useTheme()
  const content = useEndAboveBar([rowStyles.list, {paddingBottom: IS_ANDROID ? spaces[4] : 0}])
  return <ScrollView contentContainerStyle={content}>{children}</ScrollView>
}
