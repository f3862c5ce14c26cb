/*
 * Turns what the user does into strategy moves: a move stops the running actions, tells the event
 * subscribers where needed, and has the runner send the request. The runner holds the descriptors
 * and reports through the same strategy notifier that the inherited queries use. When a start or
 * restart succeeds with a social strategy, the controller goes on to the provider's login, through
 * the host's own function if there is one and through a popup otherwise. A token from the host's
 * function comes back as a submitted step.
 */
import {FrontError} from '../errors/FrontError'
import {showError} from '../errors/wrapStrategyErrorInAnswer'
import type {EventNotifier} from '../events/widgetEvents'
import type {StrategyNotifier} from '../state/strategyNotifications'
import {CAPTCHA_HEADER, type GqlRequestParams, YANDEX_CAPTCHA_HEADER} from '../transport/gqlRequestParams'
import type {GoToStartOptions, ResultRecord, StartRequest, StrategyType, WidgetConfig} from '../types'
import {checkIsEmptyPhone, getPhoneValidationError, makePhoneDigitsOnly} from '../validators/phone'
import {AuxiliaryQueries} from './AuxiliaryQueries'
import {ignoreNoWindows} from './popup'
import {StrategyActionRunner} from './StrategyActionRunner'
import {type AnsweredStep, stepToPayloadWrapperMapping} from './stepAnswers'
import {getStrategyConfig} from './strategies'

export interface ControllerParts {
  gqlRequestParams: GqlRequestParams
  strategyNotifier: StrategyNotifier
  eventNotifier: EventNotifier
  config: WidgetConfig
}

/**
 * These need a phone even when the field is empty; any other strategy may start without one.
 */
const STRATEGIES_WITH_PHONE: StrategyType[] = ['phone', 'changePhone']

/**
 * The face of the engine. Whatever moves the strategy first stops what the last move left running, so an answer meant
 * for an earlier step is never applied. The operations are bound: they are handed to elements as they are.
 */
export class StrategyController extends AuxiliaryQueries {
  private readonly config: WidgetConfig
  private readonly runner: StrategyActionRunner

  constructor({gqlRequestParams, strategyNotifier, eventNotifier, config}: ControllerParts) {
    super(gqlRequestParams, strategyNotifier, eventNotifier)
    this.config = config
    this.runner = new StrategyActionRunner(gqlRequestParams, strategyNotifier, config)
  }

  startStrategy = async ({type, initialState}: StartRequest) => {
    await this.stopCurrentActions()
    const typed = initialState?.phoneNumber
    const phone = typeof typed === 'string' ? makePhoneDigitsOnly(typed) : undefined
    const hasPhone = !checkIsEmptyPhone(phone)
    // Sent before the phone is checked, so the event also comes for a start that the check then
    // refuses.
    await this.eventNotifier.notify('strategyChosen', {auth_type: type, phone})

    if (hasPhone || STRATEGIES_WITH_PHONE.includes(type)) {
      const error = getPhoneValidationError(typed, {required: true})
      if (error) return showError(this.notifier, {...error, param: 'phoneNumber'})
    }
    // The phone goes out as typed, while the events carry digits only. With `password`, a lone
    // "+7" counts as empty, skips the check and is sent as an empty string; "+7 999" is checked
    // and refused.
    const record = await this.runner.startStrategy({
      type,
      initialState: {...initialState, phoneNumber: hasPhone ? typed : ''},
    })
    if (phone) await this.eventNotifier.notify('phoneChanged', {phone})
    await this.waitForSocNetIfNeeded(record)
  }

  restartStrategy = async () => {
    await this.stopCurrentActions()
    await this.waitForSocNetIfNeeded(await this.runner.restartStrategy())
  }

  submitStep = async (...[kind, answer]: AnsweredStep) => {
    await this.stopCurrentActions()
    // The events go out before the request, so subscribers hear of the phone or e-mail whether or
    // not the gateway accepts it.
    if (kind === 'AuthStrategyStepFillPhone') {
      await this.eventNotifier.notify('phoneChanged', {phone: answer.phoneNumber})
    }
    if (kind === 'AuthStrategyStepFillUserInfo' && answer.email) {
      await this.eventNotifier.notify('emailChanged', {email: answer.email})
    }
    // The answer is wrapped under the key its step kind maps to: a Google token goes out as
    // `{AuthStrategyStepRequestGoogle: {token}}`, to which the runner adds the step descriptor.
    await this.runner.submitStep({[stepToPayloadWrapperMapping[kind]]: answer})
  }

  submitStepWithoutPayload = async () => {
    await this.stopCurrentActions()
    await this.runner.submitStep()
  }

  /** Asks for a new code or push. */
  restartStep = async () => {
    await this.stopCurrentActions()
    await this.runner.restartStep()
  }

  goBack = async () => {
    await this.stopCurrentActions()
    // Without a record, as after a null answer, there is no step to show, so the widget returns to
    // the start.
    if (!(await this.runner.goBack())) await this.runner.goToStart()
  }

  goToStart = async (options?: GoToStartOptions) => {
    await this.stopCurrentActions()
    await this.runner.goToStart(options)
  }

  stopCurrentActions = () => this.runner.stopCurrentActions()

  /** Completes at once. Each call starts a poller of its own. */
  waitForStepSubmit = async () => this.runner.waitForStepSubmit()

  /** Fails with `NoWindowsError` on a host without windows. */
  waitForSocNet = ({
    strategyType,
    noFocusOnRedirect,
  }: {
    strategyType?: StrategyType
    noFocusOnRedirect?: boolean
  }) =>
    this.runner.waitForSocNet({
      noFocusOnRedirect,
      isPopupInModal: getStrategyConfig(strategyType)?.isPopupInModal,
    })

  /**
   * Sends nothing by itself: the header goes into the request parameters that the queries and the
   * runner share.
   */
  submitCaptcha = async (answer: string) => this.gqlRequestParams.setHeader(CAPTCHA_HEADER, answer)

  submitYandexCaptcha = async (answer: string) =>
    this.gqlRequestParams.setHeader(YANDEX_CAPTCHA_HEADER, answer)

  setMtsIdPhoneNumber = (mtsIdPhoneNumber: string) => {
    void this.notifier.notify('setMtsIdPhoneNumber', {mtsIdPhoneNumber})
  }

  private async waitForSocNetIfNeeded(record: ResultRecord | undefined) {
    if (record?.result.__typename !== 'AuthStrategyResultSuccess') return
    const strategyType = record.strategy.type
    if (!getStrategyConfig(strategyType)?.isSocNetWithPopup) return

    const {socNetAuth} = this.config
    // A host without windows counts as handled; any other failure goes on to the caller.
    if (!socNetAuth) return this.waitForSocNet({strategyType}).catch(ignoreNoWindows)

    const isGoogle = record.result.step?.__typename === 'AuthStrategyStepRequestGoogle'
    // Not awaited, so the start completes without the login's outcome, which arrives through the
    // callbacks.
    socNetAuth({
      socialNetwork: strategyType,
      onSuccess: (token, expiresIn, userId, email) =>
        isGoogle
          ? this.submitStep('AuthStrategyStepRequestGoogle', {token})
          : this.submitStep('AuthStrategyStepRequestSocNetImplicit', {token, email, userId, expiresIn}),
      onError: async (originalMessage = '') => {
        await this.stopCurrentActions()
        await showError(this.notifier, new FrontError({code: 'FRONT_SOCIAL_ERROR', originalMessage}))
      },
      onAbort: async () => {
        await showError(this.notifier, new FrontError({code: 'FRONT_SOCIAL_ABORTED'}))
        await this.goBack()
      },
    })
  }
}
