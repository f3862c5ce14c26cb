import {expect, type Page} from '@playwright/test'
import type {AppHand, Phone} from '~/platform/phone/contract'
import type {SampleAccount} from '~/stand/accounts'
import type {Stand} from '~/stand/startStand'

interface Opening {
  /** Who is signed in; nobody when absent. */
  as?: SampleAccount
  /** Further launch arguments, such as {os: 'ios'}. */
  with?: Record<string, string>
}

/** The words on the top-most screen: those beneath it stay mounted. */
export const text = (page: Page, words: string | RegExp) => page.getByText(words, {exact: true}).last()

/** The app on the screen of a phone. */
export class App {
  constructor(
    readonly page: Page,
    private readonly stand: Stand,
  ) {}

  async open({as, with: launchArguments}: Opening = {}) {
    const query = new URLSearchParams({...launchArguments, ...(as && {authToken: this.stand.signIn(as)})})
    await this.page.goto(`${this.stand.url}/?${query}`)
  }

  /** From now on no request of this start comes. */
  async end() {
    await this.page.goto('about:blank')
  }

  /** Starts the app on the screen of a link, such as "balance". */
  openAt(path: string, as: SampleAccount = 'marina') {
    return this.open({as, with: {link: `kedesk-react-app://zelko.example/${path}`}})
  }

  /** Does something to the phone from outside the app: `app.phone((phone, code) => phone.sms(code), '1234')`. */
  phone<Argument, Result>(act: (phone: Phone & AppHand, argument: Argument) => Result, argument?: Argument) {
    return this.page.evaluate(`(${act})(globalThis.phone, ${JSON.stringify(argument)})`) as Promise<Result>
  }

  route() {
    return this.phone(phone => phone.app.navigation.getCurrentRoute())
  }

  expectRoute(name: string, params?: object) {
    return expect.poll(() => this.route()).toMatchObject({name, ...(params && {params})})
  }

  /**
   * Waits for a toast that was shown after the last one that was waited for.
   * A toast that follows another has only what is left of its three seconds, too little for a busy machine to see it.
   */
  expectToast(words: string) {
    const takeToasts = () =>
      this.page.evaluate(words => {
        const {toasts} = globalThis as unknown as {toasts: string[]}
        const count = toasts.findIndex(toast => toast.includes(words)) + 1
        return (count ? toasts.splice(0, count) : toasts).join('\n')
      }, words)
    // Some come only after several requests with pauses.
    return expect.poll(takeToasts, {timeout: 30_000}).toContain(words)
  }

  /** Hands an action to the app's store. */
  dispatch(action: {type: string; payload?: unknown}) {
    return this.phone(async ({app}, sent) => void (await app.getStore()).dispatch(sent), action)
  }

  /** By the app's own road, without a visit to the settings. */
  logOut() {
    return this.phone(async ({app}) => {
      const {dispatch} = await app.getStore()
      dispatch({type: 'LOG_OUT_ADAPTER'})
      app.navigation.goTo('authStack')
    })
  }

  /** Opens a link, as another app on the phone does. */
  follow(link: string) {
    return this.phone((phone, address) => phone.link(address), link)
  }

  /** Sets the clock of the phone forward. Its timers go on as before. */
  letTimePass(ms: number) {
    return this.page.evaluate(`Date.now = (now => () => now() + ${ms})(Date.now)`)
  }

  /** From now on a failed load shows its failure, in place of being repeated for some seconds. */
  dontRepeatLoads() {
    return this.phone(({app: {queryCache}}) => {
      const {queries} = queryCache.getDefaultOptions()
      queryCache.setDefaultOptions({queries: {...queries, retry: false}})
    })
  }

  async leaveAndReturn() {
    await this.phone(phone => phone.state('background'))
    await this.phone(phone => phone.state('active'))
  }

  /** The raw text under a key of the key-value store. */
  stored(key: string) {
    return this.page.evaluate(key => localStorage.getItem(key), key)
  }
}
