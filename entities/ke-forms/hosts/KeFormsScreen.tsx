import {useRkeRoute} from '@vandro/rke-navigation'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {NavigationBarPlaceholder, TOKENS, useStatusBarStyle} from '~/shared/ui/uikit'
import {KeFormBody} from '../body/KeFormBody'
import {KeFormProvider} from '../body/KeFormProvider'
import {CALLBACKS} from '../controller/CALLBACKS'
import {useForms} from '../controller/useForms'
import {AboveKeyboard} from '../elements/sheets/ElementModal'
import {BackButtonHandler} from './BackButtonHandler'
import {Header, PANEL_TIMING} from './Header'
import {KeFormFooter} from './KeFormFooter'

/** A form as a whole screen. The route's parameters are its descriptor. */
export function KeFormsScreen() {
  const form = useForms(useRkeRoute<'keForms'>().params ?? {}, CALLBACKS)
  useStatusBarStyle({backgroundColor: TOKENS.colors.g200, animated: false})

  // The form keeps its height and slides down when a panel of the header opens.
  const offset = useSharedValue(0)
  const slide = useAnimatedStyle(() => ({marginBottom: withTiming(-offset.value, PANEL_TIMING)}))

  return (
    <KeFormProvider formsHookResponse={form}>
      <View style={styles.page}>
        <NavigationBarPlaceholder />
        <Header animatedValue={offset} />
        <Animated.View style={[styles.form, slide]}>
          <AboveKeyboard>
            <KeFormBody />
            <KeFormFooter />
          </AboveKeyboard>
        </Animated.View>
        <BackButtonHandler />
      </View>
    </KeFormProvider>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, overflow: 'hidden', backgroundColor: TOKENS.colors.g200},
  form: {flex: 1},
})
