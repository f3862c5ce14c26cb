import {act, render, screen} from '@testing-library/react'
import type {ComponentProps} from 'react'
import type {UiElements} from '../elements'
import {allowedEvents, type WidgetSubscribers} from '../events/widgetEvents'
import type {StrategyType, WidgetSettings} from '../types'
import {AuthWidget} from '../widget/AuthWidget'
import {fakeLogger} from './createTestEngine'
import {fakeGateway} from './fakeGateway'

const PLAIN_ELEMENTS = [
  'ErrorFallback',
  'StrategySelector',
  'Fatal',
  'Finish',
  'MtsIdError',
  'AskForSupportForm',
  'PhoneStep',
  'PinStep',
  'MobileIdStep',
  'MtsIdLoginStep',
  'MtsIdLogoutStep',
  'OAuthStep',
  'RegistrationStep',
  'AuthCaptcha',
] as const

type PropsOf<Name extends keyof UiElements> = ComponentProps<NonNullable<UiElements[Name]>>

interface Host {
  elements?: Partial<UiElements>
  settings?: Partial<WidgetSettings>
  subscribers?: WidgetSubscribers
}

/** The widget over a gateway with these answers. Each element draws only its name and keeps its properties. */
export function showWidget(answers: unknown[], host: Host = {}) {
  const {asked, fetchOptions} = fakeGateway(...answers)
  const logger = fakeLogger()
  const lastProps = new Map<string, unknown>()
  const events: Record<string, unknown>[] = []

  const plain = (name: string) => (props: unknown) => {
    lastProps.set(name, props)
    return <p>{name}</p>
  }
  const uiElements = {
    ...Object.fromEntries(PLAIN_ELEMENTS.map(name => [name, plain(name)])),
    WidgetWrapper: ({children}) => children,
    ...host.elements,
  } as UiElements
  const recorders = Object.fromEntries(
    allowedEvents.map(name => [name, (event: object) => events.push({name, ...event})]),
  )

  const {unmount} = render(
    <AuthWidget
      uiElements={uiElements}
      settings={{logger, fetchOptions, ...host.settings}}
      subscribers={{...recorders, ...host.subscribers}}
    />,
    {onCaughtError() {}},
  )
  const propsOf = <Name extends keyof UiElements>(name: Name) => lastProps.get(name) as PropsOf<Name>

  return {
    asked,
    logger,
    events,
    unmount,
    propsOf,
    eventNames: () => events.map(({name}) => name),
    shown: () =>
      screen
        .queryAllByRole('paragraph')
        .map(({textContent}) => textContent)
        .join(' '),
    start: (type: StrategyType = 'phone') =>
      act(() =>
        propsOf('StrategySelector').startStrategy({type, initialState: {phoneNumber: '+79990000000'}}),
      ),
  }
}

export const pass = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms))
