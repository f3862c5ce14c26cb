import type {Store} from '@reduxjs/toolkit'
import type {QueryClient} from '@tanstack/react-query'
import type {getDefaultStore} from 'jotai'
import type {RecordedCall} from '../recorder'
import type {Sqlite} from '../sqlite/contract'
import type {LoggingHand} from './loggingHand'

/**
 * The hand that holds the phone, as the global `phone` of test builds: what a test does to the phone from
 * outside the app. Each browser driver exports its own part of it, named after its folder: `appStateHand`.
 */
export interface Phone {
  /** A push arrives while the app runs. */
  push(message: PushMessage): void
  /** The specialist taps the notification of a push while the app runs, in front or not. */
  click(message: PushMessage): void
  /** The specialist taps one while the app is closed: the next load starts with it. */
  launchClick(message: PushMessage): void
  /** The system hands an address to the running app. */
  link(url: string): void
  state(state: 'background' | 'active'): void
  /** What the over-the-air client knows, and what its next check and download answer. */
  updates(values: Record<string, unknown>): void
  permission(name: string, status: 'granted' | 'denied' | 'blocked' | 'limited' | 'unavailable'): void
  insets(insets: {top?: number; bottom?: number; left?: number; right?: number}): void
  /** How large the system's settings make the texts, 1 as usual. It holds from the next load on. */
  textSize(size: number): void
  /** The hardware back button. */
  back(): void
  /** The keyboard slides in with this height, or out with 0. */
  keyboard(height: number): void
  sms(code: string): void
  captcha(token: string): void
  /** What the photo picker gives the next time. */
  pick(assets: unknown[] | Error): void
  location(position: {latitude: number; longitude: number; accuracy?: number} | Error): void
  /** What a recording driver was asked. */
  calls(facility: string): RecordedCall[]
  /** What an operation of a recording driver answers from now on. */
  tell(facility: string, operation: string, answer: unknown): void
}

/** What the app itself adds to the hand, since no driver knows it. */
export interface AppHand {
  /** Shows one component of the kit alone. `phone.calls('kit')` tells which of the named callbacks it called. */
  kit(name: string, props?: object, callbacks?: string[]): void
  /** The app's stores and public functions. */
  app: {
    atomStore: ReturnType<typeof getDefaultStore>
    getStore(): Promise<Pick<Store, 'dispatch' | 'getState'>>
    navigation: {
      goTo(name: string, params?: object): void
      back(): void
      getCurrentRoute(): Promise<{name: string; params?: object} | undefined>
    }
    queryCache: QueryClient
    sqlite: Sqlite
    logging: LoggingHand
    /** What the login screens do once they have got a session. */
    signIn(token: string): Promise<void>
    /** What an order's card does once it has loaded the order. */
    markOrderOpened(orderId: string): void
  }
}

/** A push as the marketplace sends it: texts under the keys that it fills, such as "title" and "deeplink". */
export type PushMessage = Record<string, string>
