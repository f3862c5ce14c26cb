/*
 * Hosts the auth widget for the sign-in screens, which differ in elements, subscribers and host.
 * The gateway's address comes from the API config, and until it is there the screen draws nothing.
 */
import {logger} from '@vandro/ke-logger'
import {useApiConfig} from '@vandro/network/config/useApiConfig'
import {fetchLoginUrl, fetchWithAuthentication} from '@vandro/network/session/fetchWithAuthentication'
import {useMemo} from 'react'
import {AuthWidget, type UiElements, type WidgetSettings, type WidgetSubscribers} from '~/libs/auth-widget'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'

interface Props {
  uiElements: UiElements
  /** One record for the screen's life: a new one would end the running login. */
  subscribers: WidgetSubscribers
  /** The gateway's address when left out. */
  currentHost?: string
}

export function WidgetScreen({uiElements, subscribers, currentHost}: Props) {
  const styles = useStyleSheet(styleSheet)
  const gate = useApiConfig().data?.gateEndpoint
  // Memoised so that a mere rerender gives the widget the same settings object. Without a gateway
  // the result is falsy, which the next line turns into an empty screen.
  const settings = useMemo(() => gate && widgetSettings(gate, currentHost ?? gate), [gate, currentHost])
  if (!settings) return null

  return (
    <ScreenRoot style={styles.screen}>
      <AuthWidget
        uiElements={uiElements}
        settings={settings}
        subscribers={subscribers}
        templateSettings={null}
      />
    </ScreenRoot>
  )
}

/**
 * The two addresses are equal unless the screen passes its own currentHost, as AuthScreen does
 * outside development builds.
 */
const widgetSettings = (baseUrl: string, currentHost: string): WidgetSettings => ({
  appId: 'KE',
  logger,
  defaultOrderCityId: 'zlkr',
  baseUrl,
  currentHost,
  eventSection: '',
  fetchOptions: {fetcher: fetchWithAuthentication, loginUrlFetcher: fetchLoginUrl},
})

const styleSheet = createStyleSheet(({theme: {colors, insets}}) => ({
  screen: {paddingTop: insets.top, backgroundColor: colors.g200},
}))
