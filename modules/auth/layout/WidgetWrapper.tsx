/*
 * Frames the steps of the auth widget with a back bar and a panel. The arrow and the hardware
 * button share one back action, and leaving the screen stops what the widget is still doing.
 */
import {rkeNavigation, useRkeNavigation} from '@vandro/rke-navigation'
import {useCustomHardwareBackButtonHandler} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {View} from 'react-native'
import {useStrategyInfo, type WidgetWrapperProps} from '~/libs/auth-widget'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Container} from './Container'
import {Header} from './Header'

/**
 * Steps with these ids are drawn bare, without the bar and the panel.
 */
const OPERATOR_PAGES = ['requestLoginMtsIdPopup', 'requestLogoutMtsIdPopup']

export function WidgetWrapper({step, showType, goBack, children}: WidgetWrapperProps) {
  const styles = useStyleSheet(styleSheet)
  const navigation = useRkeNavigation()
  const {controller} = useStrategyInfo()
  // A step goes back inside the widget; with another showType, back leaves the screen.
  const onBackPress = showType === 'step' ? goBack : rkeNavigation.back
  useCustomHardwareBackButtonHandler(navigation, onBackPress)

  // The onboarding logs out at once, while the widget lives on until its screen has slid away.
  useEffect(
    () => navigation.addListener('beforeRemove', controller.stopCurrentActions),
    [navigation, controller],
  )

  // Must stay below the hooks, which have to run in the same order on each render.
  if (step && OPERATOR_PAGES.includes(step.stepId)) return children

  return (
    <>
      <View style={styles.bar}>
        <Header onBackPress={onBackPress} />
      </View>
      <Container>{children}</Container>
    </>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  bar: {
    width: '100%',
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: theme.colors.g200,
  },
}))
