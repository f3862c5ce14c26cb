/*
 * Defines the events that the host can hear and the types built from them. `WidgetEvents` maps a
 * name to the event's own fields, and a subscriber receives those together with `BaseParams`. The
 * list of names that exists at run time comes from the keys of `getEmptySubscribers`, which the
 * type `SubscriberLists` holds to the same set of names.
 */
import {keys} from '@vandro/utils'
import type {Notifier} from '../state/Notifier'
import type {AskForSupport, FailedResult, GoToStartOptions, StrategyType} from '../types'

/** Joins every event. The event's own fields win over it. */
export interface BaseParams {
  order_id?: string | number
  from_section?: string
  /**
   * Follows the `descriptorsChanged` notification.
   */
  descriptor_id?: string
  auth_type?: StrategyType
  /**
   * The step of the latest success, undefined when that had none. `stepShown`, `stepSubmitted` and
   * `accountRegistered` bring their own.
   */
  auth_widget_step_id?: string
}

type NoFields = Record<never, never>

export interface WidgetEvents {
  widgetShown: NoFields
  widgetDisposed: NoFields
  /**
   * `isForceSMS` is set by the MTS ID error screen, which reports itself as a step.
   */
  stepShown: {auth_widget_step_id: string; isForceSMS?: 1}
  stepSubmitted: {auth_widget_step_id: string}
  phoneChangeClicked: NoFields
  repeatSmsCodeClicked: NoFields
  strategyChosen: {auth_type: StrategyType; phone?: string}
  strategyPassed: NoFields
  /**
   * Several errors of one answer arrive joined by commas, in the message as well as in `extra`.
   */
  errorReceived: {message: string; extra?: {code?: string; originalMessage?: string}}
  verifyViaSmsClicked: NoFields
  repeatMobileIdClicked: NoFields
  accountLoggedInWithoutRegistration: NoFields
  accountRegistered: {auth_widget_step_id: string}
  goToStart: GoToStartOptions
  phoneChanged: {phone: string}
  emailChanged: {email: string}
  /** The widget never sends it; an element may. */
  mtsIdRequested: NoFields
  popupShown: NoFields
  chatSupportOpened: AskForSupport
  /**
   * Carries the whole failed result, from which subscribers pick the support data.
   */
  askForSupportForm: FailedResult
  captchaShown: {captcha_type: string}
  captchaSent: {captcha_type: string}
}

export type EventName = keyof WidgetEvents
export type EventNotifier = Notifier<WidgetEvents, BaseParams>

/** What a subscriber is given. */
type WidgetEvent<Name extends EventName> = BaseParams & WidgetEvents[Name]
export type Subscriber<Name extends EventName> = (event: WidgetEvent<Name>) => unknown

/**
 * What a host may pass: any selection of events, each with one subscriber or a list.
 */
export type WidgetSubscribers = {[Name in EventName]?: Subscriber<Name> | Subscriber<Name>[]}
export type SubscriberLists = {[Name in EventName]: Subscriber<Name>[]}

/**
 * Makes new lists at each call, so a caller may change its own. A new event must be added here
 * too: the return type demands it.
 */
export const getEmptySubscribers = (): SubscriberLists => ({
  widgetShown: [],
  widgetDisposed: [],
  stepShown: [],
  stepSubmitted: [],
  phoneChangeClicked: [],
  repeatSmsCodeClicked: [],
  strategyChosen: [],
  strategyPassed: [],
  errorReceived: [],
  verifyViaSmsClicked: [],
  repeatMobileIdClicked: [],
  accountLoggedInWithoutRegistration: [],
  accountRegistered: [],
  goToStart: [],
  phoneChanged: [],
  emailChanged: [],
  mtsIdRequested: [],
  popupShown: [],
  chatSupportOpened: [],
  askForSupportForm: [],
  captchaShown: [],
  captchaSent: [],
})

/**
 * `createEventNotifier` subscribes to these names only.
 */
export const allowedEvents: readonly EventName[] = keys(getEmptySubscribers())
