import type {
  AuthCaptchaLimit,
  AuthStrategyAskForSupport,
  AuthStrategyInitialState,
  AuthStrategyType,
  EmailCorrection,
} from '@vandro/network/schema.generated'
import type {
  AuthStrategyStepVariantFragment,
  AuthStrategyUseResultFragmentFragment,
} from './gql/queries/strategy.generated'

export type StrategyType = AuthStrategyType
export type AskForSupport = AuthStrategyAskForSupport
export type CaptchaInfo = AuthCaptchaLimit
export type EmailSuggestions = EmailCorrection

export type Step = AuthStrategyStepVariantFragment
export type StepKind = Step['__typename']
export type StepOf<Kind extends StepKind> = Extract<Step, {__typename: Kind}>

/** What the gateway answers to a start or a move of a strategy. */
export type ResultRecord = AuthStrategyUseResultFragmentFragment
export type SuccessResult = Extract<ResultRecord['result'], {__typename: 'AuthStrategyResultSuccess'}>

export interface Descriptors {
  strategyDescriptor?: string
  stepDescriptor?: string
}

export interface StartRequest {
  type: StrategyType
  initialState?: AuthStrategyInitialState
}

/** Goes on to the subscribers of "goToStart". */
export interface GoToStartOptions {
  from_section?: string
  checkId?: string
  [field: string]: unknown
}

/** The gateway's errors and the widget's own have one shape. */
export interface AnswerError {
  code: string
  message: string
  /** The input field that the error belongs to. */
  param?: string | null
  originalMessage?: string
}

export interface ErrorAnswer {
  errors?: AnswerError[]
  askForSupport?: AskForSupport | null
}

export interface FailedResult {
  answer: ErrorAnswer
}

export type ShowType = 'start' | 'step' | 'finish' | 'fatal' | 'mtsIdError' | 'askForSupportForm'

export interface StrategyState {
  isLoading: boolean
  showType: ShowType
  answer: ErrorAnswer | null
  step?: Step | null
  strategyDescriptor?: string
  captchaInfo?: CaptchaInfo
  emailSuggestions?: EmailSuggestions
  mtsIdPhoneNumber?: string
}

export type WidgetLogger = Record<
  'error' | 'info' | 'fatal',
  (data: {event: Record<string, string>; error?: unknown}, message: string) => void
>

export interface HttpRequest {
  method: string
  body: string
  headers: Record<string, string>
  credentials: 'include'
  signal?: AbortSignal
}

export interface HttpResponse {
  status: number
  json(): Promise<unknown>
}

export type FetchOptions = {
  /** Resolves once the session is established, and fails when it isn't. After an abort it establishes none. */
  loginUrlFetcher(loginUrl: string, signal: AbortSignal): Promise<unknown>
  /** One request id for all requests, in place of a new one for each. */
  wtfId?: string
} & (
  | {hasExternalChecks?: false; fetcher(url: string, request: HttpRequest): Promise<HttpResponse | Error>}
  // This fetcher checks the status and parses the answer itself, and gives its data.
  | {hasExternalChecks: true; fetcher(url: string, request: HttpRequest): Promise<unknown>}
)

/** The host's own way to sign in with a social network. */
export type SocNetAuth = (request: {
  socialNetwork: StrategyType
  onSuccess(token: string, expiresIn?: string, userId?: string, email?: string): Promise<void>
  onError(message?: string): Promise<void>
  onAbort(): Promise<void>
}) => void

/** Offered by a host that runs as a Yandex mini-application. */
export type YandexAuth = (appId: string, scopes: string[]) => Promise<{userInfo?: {jwtToken?: string}}>

/** Offered by a host that can open windows. A phone can't. */
export interface HostWindows {
  getScreenSize(): {width: number; height: number}
  /** Gives nothing when the window was blocked. */
  open(
    url: string,
    target: string,
    features?: string,
  ): {
    focus(): void
    close(): void
    onBeforeUnload(listener: () => void): void
  } | null
}

export interface AbTests {
  useMobileId: boolean
  successDesign: string
}

/** A new record replaces the controller and ends the running login: a host keeps one for the widget's life. */
export interface WidgetSettings {
  logger: WidgetLogger
  fetchOptions: FetchOptions
  /** The gateway's address, without "/graphql". */
  baseUrl?: string
  appId?: string
  defaultOrderCityId?: string
  abTests?: Partial<AbTests>
  availableStrategies?: readonly string[]
  currentHost?: string
  targetAccountId?: string
  eventSection?: string
  orderId?: string | number
  socNetAuth?: SocNetAuth
  yandexAuth?: YandexAuth
  windows?: HostWindows
}

/** The host's settings over the defaults. */
export interface WidgetConfig extends WidgetSettings {
  baseUrl: string
  appId: string
  defaultOrderCityId: string
  abTests: AbTests
  availableStrategies: StrategyType[]
}
