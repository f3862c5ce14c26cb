/*
 * Builds each strategy call from the current descriptors, sends it and keeps the descriptors that
 * come back for the next call. Calls, pollers and popups register with one action manager under a
 * key, so a single stop reaches them all. A step call has to be built after the previous answer
 * was applied, or it would name an outdated step. Success without a further step ends the
 * strategy, which stops what still runs and empties the descriptors.
 */
import {throwIfAborted} from '@vandro/network/networkErrors'
import type {AuthStrategyStepPayload, AuthStrategyUseMethodType} from '@vandro/network/schema.generated'
import {webPage} from '~/platform/webPage'
import {showError} from '../errors/wrapStrategyErrorInAnswer'
import type {
  AuthStrategyStartQueryVariables,
  AuthStrategyUseQueryVariables,
} from '../gql/queries/strategy.generated'
import {authStrategyStartDocument, authStrategyUseDocument} from '../gql/queries/strategy.text.generated'
import type {StrategyNotifier} from '../state/strategyNotifications'
import type {Requester} from '../transport/gqlRequest'
import {createRequester, type GqlRequestParams, getLoginUrlFetcher} from '../transport/gqlRequestParams'
import type {Descriptors, GoToStartOptions, StartRequest, WidgetConfig} from '../types'
import {ActionManager} from './ActionManager'
import {getPopupSettings, getPopupStrategyError, NoWindowsError, type PopupOptions} from './popup'
import {type NotifyOptions, processStrategyRequest} from './processStrategyRequest'

const POLL_PAUSE_MS = 1000

type StrategyCall =
  | {method: 'authStrategyStart'; variables: AuthStrategyStartQueryVariables}
  | {method: 'authStrategyUse'; variables: AuthStrategyUseQueryVariables}

/** Sends the strategy calls and holds the descriptors that tie each of them to the gateway's strategy and step. */
export class StrategyActionRunner {
  private readonly request: Requester
  private readonly actions = new ActionManager()
  private descriptors: Descriptors = {}

  constructor(
    gqlRequestParams: GqlRequestParams,
    private readonly notifier: StrategyNotifier,
    private readonly config: WidgetConfig,
  ) {
    this.request = createRequester(gqlRequestParams)
  }

  startStrategy({type, initialState}: StartRequest) {
    // These settings are spread after the caller's state, so they win over fields of the same
    // name, even when undefined.
    const {targetAccountId, defaultOrderCityId, currentHost = webPage.host} = this.config
    return this.processRequest({
      method: 'authStrategyStart',
      variables: {type, initialState: {...initialState, targetAccountId, defaultOrderCityId, currentHost}},
    })
  }

  restartStrategy() {
    const {strategyDescriptor} = this.descriptors
    return this.processRequest({
      method: 'authStrategyUse',
      variables: {method: 'restartStrategy', strategyDescriptor},
    })
  }

  submitStep(wrappedPayload?: AuthStrategyStepPayload) {
    return this.processRequest(this.stepCall('submitStep', wrappedPayload))
  }

  restartStep() {
    return this.processRequest(this.stepCall('restartStep'))
  }

  goBack() {
    return this.processRequest({...this.stepCall('goBack'), notifyRetryOnNull: false})
  }

  goToStart(payload: GoToStartOptions = {}) {
    this.descriptors = {}
    return this.notifier.notify('goToStart', payload)
  }

  /** Starts asking whether the step was done elsewhere, until an answer holds a result or the actions are stopped. */
  waitForStepSubmit() {
    let isStopped = false
    const key = this.actions.add({
      abort() {
        // Clearing the timer is not enough while a request is in flight: the flag keeps `poll`
        // from setting a new one when that request returns empty.
        isStopped = true
        clearTimeout(timer)
      },
    })
    const poll = async () => {
      // Built anew for each round, so the poll names the step that is current then.
      const call = this.stepCall('waitForStepSubmit')
      if (await this.processRequest({...call, notifyRetryOnNull: false, notifyLoading: false})) {
        // A request that this poll has locked out leaves its loading flag to it.
        await this.notifier.notify('stopLoading', {})
        this.actions.remove(key)
      } else if (!isStopped) {
        // Set only after the answer, so the rounds of one poller never overlap: an answer that
        // takes 300 ms puts the next request 1300 ms after the last.
        timer = setTimeout(poll, POLL_PAUSE_MS)
      }
    }
    // Declared after `poll` and `abort`, which both use it; neither can run before this line is
    // done.
    let timer = setTimeout(poll, POLL_PAUSE_MS)
  }

  /** Opens the provider's page, whose outcome comes by polling. Fails with `NoWindowsError` on a host without windows. */
  async waitForSocNet(options: PopupOptions) {
    const {windows, appId} = this.config
    if (!windows) throw new NoWindowsError()

    const {target, features} = getPopupSettings(options, windows.getScreenSize())
    const popup = windows.open(`/auth/oauth-connect/${appId}`, target, features)
    if (!popup) return showError(this.notifier, getPopupStrategyError('BLOCKED'))

    await this.notifier.notify('popupOpened', {})
    const key = this.actions.add({abort: () => popup.close()})
    if (!options.noFocusOnRedirect) popup.focus()
    popup.onBeforeUnload(() => this.actions.remove(key))
  }

  async stopCurrentActions() {
    // `abortAll` copies the list before its first await, so the `clear` that follows doesn't take
    // actions away from it.
    const aborted = this.actions.abortAll()
    // At once: an action that starts while these are being aborted must stay known.
    this.actions.clear()
    await aborted
  }

  async processRequest(call: StrategyCall & NotifyOptions) {
    const abortion = new AbortController()
    const key = this.actions.add({abort: () => abortion.abort()})
    try {
      const record = await processStrategyRequest({
        key: call.method,
        request: this.send(call, abortion.signal),
        notifyLoading: call.notifyLoading,
        notifyRetryOnNull: call.notifyRetryOnNull,
        notifier: this.notifier,
        // The same signal covers the session fetch, so a stop during it calls that off too.
        loginUrlFetcher: url => getLoginUrlFetcher(this.config.fetchOptions)(url, abortion.signal),
      })
      if (!record) return undefined

      await this.setDescriptors(record.strategy)
      if (record.result.__typename === 'AuthStrategyResultSuccess' && !record.result.step) {
        // This call's own key is still registered and gets aborted too, which changes nothing, as
        // its record is already here.
        await this.stopCurrentActions()
        await this.setDescriptors({})
      }
      return record
    } finally {
      this.actions.remove(key)
    }
  }

  setDescriptors({strategyDescriptor, stepDescriptor}: Descriptors) {
    // Picks the two fields out, as a caller may pass the whole strategy; an empty object clears
    // both.
    this.descriptors = {strategyDescriptor, stepDescriptor}
    return this.notifier.notify('descriptorsChanged', this.descriptors)
  }

  private stepCall(method: AuthStrategyUseMethodType, answer?: AuthStrategyStepPayload): StrategyCall {
    const {strategyDescriptor, stepDescriptor} = this.descriptors
    // The step descriptor comes last, so an answer can't replace it.
    return {
      method: 'authStrategyUse',
      variables: {method, strategyDescriptor, payload: {...answer, stepDescriptor}},
    }
  }

  private send({method, variables}: StrategyCall, signal: AbortSignal) {
    const answer =
      method === 'authStrategyStart'
        ? this.request(authStrategyStartDocument, variables, {signal})
        : this.request(authStrategyUseDocument, variables, {signal})
    // A throw in `finally` replaces the outcome, so an answer that arrives after the abort is
    // rejected instead of being processed.
    return answer.finally(() => throwIfAborted(signal))
  }
}
