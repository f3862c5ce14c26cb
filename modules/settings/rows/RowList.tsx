import {IS_ANDROID} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {ScrollView} from 'react-native'
import {useTheme} from '~/shared/ui/uikit'
import {rowStyles} from './rowStyles'

/** Scrolls the rows of a screen; the last one keeps clear of the system's bar. */
export function RowList({children}: PropsWithChildren) {
  const {insets, spaces} = useTheme()
  const paddingBottom = insets.bottom + (IS_ANDROID ? spaces[4] : 0)
  return <ScrollView contentContainerStyle={[rowStyles.list, {paddingBottom}]}>{children}</ScrollView>
}
