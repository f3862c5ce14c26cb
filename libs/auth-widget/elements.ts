/*
 * Sets the contract between the login widget and its host: which components the host supplies and
 * which properties each one receives. The small `With…` interfaces hold properties that several
 * screens share, and the screens' own interfaces combine them. Data goes into a component as
 * properties, and the user's answers come back through callbacks that return promises. The file
 * holds types alone, so it adds nothing at run time.
 */
import type {AuthStrategyImplementerInfoInput} from '@vandro/network/schema.generated'
import type {ComponentType, ReactNode, Ref} from 'react'
import type {
  AbTests,
  AnswerError,
  AskForSupport,
  EmailSuggestions,
  GoToStartOptions,
  ShowType,
  StartRequest,
  Step,
  StepOf,
  StrategyType,
} from './types'

/** The widget draws nothing itself: its host gives a component for each screen, and these are their properties. */
export interface UiElements {
  /**
   * These two are required, so the compiler refuses a host that leaves one out. The optional ones
   * are checked only when `useUiElement` looks them up.
   */
  ErrorFallback: ComponentType<ErrorFallbackProps>
  WidgetWrapper: ComponentType<WidgetWrapperProps>

  // A login that reaches one of these without it ends in `ErrorFallback`.
  StrategySelector?: ComponentType<StrategySelectorProps>
  Fatal?: ComponentType<FatalProps>
  Finish?: ComponentType<FinishProps>
  MtsIdError?: ComponentType<MtsIdErrorProps>
  PhoneStep?: ComponentType<PhoneStepProps>
  PinStep?: ComponentType<PinStepProps>
  MobileIdStep?: ComponentType<MobileIdStepProps>
  ValidatePinMobileIdStep?: ComponentType<ValidatePinMobileIdStepProps>
  MobileIdNotificationStep?: ComponentType<MobileIdNotificationStepProps>
  MtsIdLoginStep?: ComponentType<MtsIdLoginStepProps>
  MtsIdLogoutStep?: ComponentType<MtsIdLogoutStepProps>
  OAuthStep?: ComponentType<OAuthStepProps>
  RegistrationStep?: ComponentType<RegistrationStepProps>
  RegistrationImplementerStep?: ComponentType<RegistrationImplementerStepProps>
  ImplementerSuccessResetPasswordStep?: ComponentType<ImplementerSuccessResetPasswordStepProps>

  // The widget does without these.
  WidgetController?: ComponentType<{children: ReactNode}>
  Loader?: ComponentType<{withOverlay: boolean}>
  AskForSupportForm?: ComponentType<AskForSupportFormProps>
  /**
   * The host's own captcha, which takes a site key and a ref. The `AuthCaptcha` that screens
   * receive through `WithCaptcha` is another component, with only an optional phone number.
   */
  AuthCaptcha?: ComponentType<AuthCaptchaProps>
}

/** Completes when the work that it starts is done. */
type Action<Args extends unknown[] = []> = (...args: Args) => Promise<void>

/**
 * A list and never absent, so a screen may map over it without a check; no errors means an empty
 * list.
 */
interface WithErrors {
  errors: AnswerError[]
}

interface WithProgress extends WithErrors {
  isLoading: boolean
}

interface WithStrategies {
  availableStrategies: StrategyType[]
  startStrategy: Action<[request: StartRequest]>
}

interface WithStartOptions {
  goToStart: Action<[options?: GoToStartOptions]>
}

interface WithCaptcha {
  /** Shows the host's element of the same name once the gateway asks for a captcha. */
  AuthCaptcha: ComponentType<{phoneNumber?: string}>
}

/**
 * The common part of the screens that wait for a code or a confirmation. It has no `onResend`: the
 * screens that offer one declare it themselves.
 */
interface CodeSent extends WithProgress {
  phoneNumber: string
  /** Whole seconds left. */
  resendDelay: number
  onChangePhoneNumber: Action
}

export interface ErrorFallbackProps {
  error: unknown
  resetErrorBoundary(): void
}

export interface WidgetWrapperProps extends WithCaptcha {
  className?: string
  /**
   * May be absent or null, so the wrapper has to draw its children without a step too.
   */
  step?: Step | null
  showType: ShowType
  goToStart: Action
  goBack: Action
  abTests: AbTests
  templateSettings: unknown
  children: ReactNode
}

export interface StrategySelectorProps extends WithProgress, WithStrategies, WithStartOptions, WithCaptcha {
  /**
   * Answers later, unlike `availableStrategies`, which is there from the first render, so the
   * selector needs something to show until the promise settles.
   */
  getAvailableStrategies(allowed: StrategyType[]): Promise<StrategyType[]>
}

export interface FinishProps extends WithStrategies, WithStartOptions {}

export interface FatalProps extends FinishProps, WithErrors {}

/**
 * Takes the list of strategies without `startStrategy`, so this screen can show them but starts
 * only the phone fallback or goes back to the start.
 */
export interface MtsIdErrorProps extends WithErrors, WithStartOptions {
  availableStrategies: StrategyType[]
  startFallbackPhoneStrategy: Action
}

export interface AskForSupportFormProps extends WithStartOptions {
  askForSupport: AskForSupport
  /** Absent when nobody listens to "chatSupportOpened". */
  onChatSupportOpened?: Action
}

export interface PhoneStepProps extends WithProgress, WithCaptcha {
  phoneSuggestion?: string | null
  onSubmit: Action<[phoneNumber: string]>
  goToStart: Action
}

export interface PinStepProps extends CodeSent, WithCaptcha {
  /**
   * Narrowed to the step of this one type, so the screen can read its fields without checking the
   * type again.
   */
  step: StepOf<'AuthStrategyStepValidatePincode'>
  onSubmit: Action<[pincode: string]>
  onResend: Action
  goToStart: Action
}

/**
 * Two lists of errors arrive here: `errors` from the shared part and `skipErrors` for the SMS
 * request, so a screen that shows only the first hides why skipping failed.
 */
export interface MobileIdStepProps extends CodeSent {
  /** Why the last request for an SMS failed. */
  skipErrors: CodeSent['errors']
  onSkipStep: Action
  onResend: Action
}

/**
 * `resendDelay` comes along from `CodeSent`, but there is no `onResend` here to go with it.
 */
export interface ValidatePinMobileIdStepProps extends CodeSent {
  onSubmit: Action<[code: string]>
  onSkipStep: Action
}

/**
 * Gets neither errors nor a loading flag, so the screen has only the time and its callback to work
 * with.
 */
export interface MobileIdNotificationStepProps {
  /** Seconds. */
  timeout: number
  onSubmit: Action
}

export interface OAuthStepProps extends WithProgress, WithStrategies {
  tryAgain: Action
  goToStart: Action
}

export type MtsIdLoginStepProps = OAuthStepProps

export interface MtsIdLogoutStepProps extends WithErrors {
  goToStart: Action
}

/**
 * Any field may be missing: reading `values.email` gives a string or undefined.
 */
export type RegistrationValues = Partial<Record<string, string>>

export interface RegistrationStepProps extends WithProgress {
  /** By field id: "name", "email" and so on. */
  requestedFields: Partial<Record<string, {suggestedValue?: string | null; required: boolean}>>
  emailSuggestions?: EmailSuggestions
  onSubmit: Action<[values: RegistrationValues]>
  /**
   * The promise carries no result, so suggestions have to be read from `emailSuggestions`.
   */
  onCheckEmail: Action<[email: string]>
}

/**
 * The values have the gateway's generated input type, so a change of the schema shows up as a type
 * error in the host's form.
 */
export interface RegistrationImplementerStepProps extends WithProgress {
  onSubmit: Action<[values: AuthStrategyImplementerInfoInput]>
}

export type ImplementerSuccessResetPasswordStepProps = WithStartOptions

/**
 * What the host's captcha has to expose through its `ref`, so that the widget can call `reset` on
 * it from outside.
 */
export interface CaptchaHandle {
  reset(): void
}

export interface AuthCaptchaProps {
  siteKey: string
  captchaType: string
  onSuccess: Action<[answer: string]>
  ref: Ref<CaptchaHandle>
}
