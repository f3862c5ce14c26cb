import {uiKitColorEnumToAvailableColorName} from '@vandro/ke-common/kit/kitNames'
import {BaseNavigationBarFactory, NAVIGATION_BAR_THEME, useRkeNavigation} from '@vandro/rke-navigation'
import {tryOpenLink} from '@vandro/utils-rn'
import {useLayoutEffect} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import type {ComfortActiveScreen} from '~/entities/ke-profile-entity'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {Icon24HelpSolid} from '~/shared/ui/uikit/icons'
import {activeScreenEvents} from './comfortAnalytics'
import {knownColor} from './serverLooks'

interface Header extends Pick<ComfortActiveScreen, 'title' | 'status' | 'hintLink'> {
  isActiveState: boolean
}

export function useHandleSubscriptionNavbar({isActiveState, title, status, hintLink}: Header) {
  const navigation = useRkeNavigation()
  useLayoutEffect(() => {
    function openHelp() {
      tryOpenLink(hintLink)
      if (isActiveState) activeScreenEvents.interacted('HeaderHintButton')
    }

    navigation.setOptions({
      header: BaseNavigationBarFactory({
        theme: NAVIGATION_BAR_THEME.LIGHT_GREY,
        shadowEnabled: false,
        title: isActiveState ? <Title title={title} status={status} /> : '',
        // An active subscription has the button also without a link, and the reports count its presses.
        rightComponent: (isActiveState || !!hintLink) && (
          <Pressable
            testID="comfort_help"
            role="button"
            aria-label="Помощь"
            style={styles.help}
            onPress={openHelp}
          >
            <Icon24HelpSolid color={TOKENS.colors.g400} />
          </Pressable>
        ),
      }),
    })
  }, [navigation, isActiveState, title, status, hintLink])
}

function Title({title, status}: Pick<Header, 'title' | 'status'>) {
  return (
    <View style={styles.title}>
      <Typography font="HeadingXS">{title}</Typography>
      {!!status && (
        <Typography font="BodyS" color={knownColor(uiKitColorEnumToAvailableColorName(status.color ?? ''))}>
          {status.text}
        </Typography>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  title: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  help: {padding: TOKENS.spaces.m[3]},
})
