import type {BottomTabBarProps} from '@react-navigation/bottom-tabs'
import {TAB_BAR_HEIGHT} from '@vandro/rke-navigation'
import {IS_ANDROID} from '@vandro/utils-rn'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {BottomFrame} from '~/shared/ui/uikit/insets/BottomFrame'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {BlurIOS} from '~/shared/ui/uikit-rke/layout/BlurIOS'
import {GlobalStyles} from '~/shared/ui/uikit-rke/styles/GlobalStyles'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

type TabRoute = BottomTabBarProps['state']['routes'][number]

type Props = Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation'>

/** Lies over the bottom of the tabs' screens. Their navigator draws itself more often than these change. */
export const TabBar = memo(function TabBar({state, descriptors, navigation}: Props) {
  // The focused tab's screen hears the press too: the board scrolls to its top.
  function press({key, name, params}: TabRoute, focused: boolean) {
    const event = navigation.emit({type: 'tabPress', target: key, canPreventDefault: true})
    if (!focused && !event.defaultPrevented) navigation.navigate(name, params, {merge: true})
  }

  return (
    <BottomFrame style={styles.bar}>
      <BlurIOS />
      <View style={styles.row}>
        {state.routes.map((route, index) => {
          const options = descriptors[route.key]?.options
          const focused = index === state.index
          return (
            <NativeTouchable
              key={route.key}
              iosWithoutFeedback
              accessibilityRole="tab"
              accessibilityLabel={options?.tabBarAccessibilityLabel}
              style={GlobalStyles.flex1}
              onPress={() => press(route, focused)}
              onLongPress={() => {
                navigation.emit({type: 'tabLongPress', target: route.key})
                // It takes the place of the press, also of a short one that the busy phone noticed late.
                press(route, focused)
              }}
            >
              {/* The app's tabs choose colour and size themselves. */}
              {options?.tabBarIcon?.({focused, color: COLORS.g500, size: 10})}
            </NativeTouchable>
          )
        })}
      </View>
    </BottomFrame>
  )
})

const styles = StyleSheet.create({
  bar: {position: 'absolute', bottom: 0, width: '100%', backgroundColor: IS_ANDROID ? 'white' : undefined},
  row: {
    height: TAB_BAR_HEIGHT,
    flexDirection: 'row',
    justifyContent: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: COLORS.g280,
  },
})
