/*
 * Keeps the logins in progress and turns outcomes into answers for the app. `start` creates a
 * login and `use` finds it again by its descriptor; both pass an outcome through `answer`, which
 * renews the descriptors and builds the result. A login gathers steps until an account is
 * identified or registered, then leaves the running set with a login address. Answers are
 * remembered by the descriptor they were asked with, so that a repeated request gets its answer
 * again.
 */
import {randomUUID} from 'node:crypto'
import type {QueryAuthStrategyStartArgs, QueryAuthStrategyUseArgs} from '@vandro/network/schema.generated'
import isEqual from 'lodash/isEqual'
import {createAccounts} from '../../accounts'
import type {Account, Anyone} from '../../contract'
import {siteOf} from '../../siteOf'
import type {World} from '../../world'
import {createProfiles} from '../profile/createProfiles'
import {createLoginLinks} from '../session/createLoginLinks'
import {begin} from './begin'
import {createSignUp} from './createSignUp'
import type {Login, LoginEvent, Outcome, StepName} from './login'
import {phoneDigits} from './phone'
import {respond} from './respond'
import {currentStep, PIN, STEPS} from './steps'

/** Leads everybody who signs in from step to step, up to an address that gives the session. */
export function createLogins(world: World) {
  const accounts = world.use(createAccounts)
  const profiles = world.use(createProfiles)
  const loginLinks = world.use(createLoginLinks)
  const signUp = world.use(createSignUp)
  // Insertion order matters, as the search for the newest login reads the set backwards. Only
  // `finish` removes a login: a refused one stays and can still be restarted.
  const running = new Set<Login>()
  /** By descriptor. Whoever has missed an answer sends the same again. */
  const answered = new Map<string, {asked: QueryAuthStrategyUseArgs; repeat(): ReturnType<typeof answer>}>()

  function answer(login: Login, outcome: Outcome) {
    // Must come before resultOf, because the view of mtsLogout puts the strategy descriptor into
    // its record. The descriptor just used finds no running login from here on.
    Object.assign(login, newDescriptors())
    const {strategyDescriptor, stepDescriptor, type} = login
    return {
      strategy: {strategyDescriptor, stepDescriptor, name: type, type},
      result: resultOf(login, outcome),
    }
  }

  function resultOf(login: Login, outcome: Outcome) {
    switch (outcome.kind) {
      case 'retry':
        return {__typename: 'AuthStrategyResultRetry', answer: {errors: outcome.errors}}
      case 'failed': {
        const {error, askForSupport} = outcome
        return {__typename: 'AuthStrategyResultError', answer: {errors: [error], askForSupport}}
      }
      case 'step':
        return show(login, outcome.step)
      case 'identified': {
        // An account that is absent or still in registration leads to the name form instead of a
        // session. For 79990000001 the right SMS code opens the form, while the right password
        // finishes at once.
        const account = accounts.byPhone(login.phone)
        // The app has no step that asks for a name after a password.
        const isNamed = account && (login.type === 'password' || !isRegistering(account))
        return isNamed ? finish(login, account, outcome.event) : show(login, 'registration', outcome.event)
      }
      case 'registered':
        return finish(login, signUp(login.phone, outcome.person), 'Register')
    }
  }

  function show(login: Login, step: StepName, event?: LoginEvent) {
    login.steps.push(step)
    // A decision belongs to one step. If "confirm" outlived mtsLogout, the next poll would pass
    // mtsLogin without asking the person.
    login.decision = undefined
    // The view is spread last, so its own stepId, as in the two mts steps, replaces the internal
    // step name.
    return success(event, {step: {stepId: step, ...STEPS[step].view(login)}})
  }

  function finish(login: Login, account: Account, event?: LoginEvent) {
    running.delete(login)
    return success(event, {auth: {loginUrl: login.site + loginLinks.create(account)}})
  }

  // Who was suspended before finishing is told so and not asked for a name.
  const isRegistering = (account: Account) =>
    account.state !== 'suspended' && profiles.of(account).isInRegistration

  return {
    start({type, initialState}: QueryAuthStrategyStartArgs, {headers}: Anyone) {
      const {phoneNumber, implementer} = initialState
      const credentials = implementer?.passwordCredentials
      // The login given with a password takes precedence over phoneNumber. With neither, the phone
      // is empty, and begin asks for a valid number unless the type is password.
      const phone = phoneDigits(credentials?.login ?? phoneNumber ?? '')
      const login: Login = {
        type,
        phone,
        passwordFits: credentials?.password === PIN && accounts.byPhone(phone) !== null,
        steps: [],
        site: siteOf({headers}),
        ...newDescriptors(),
      }
      running.add(login)
      return answer(login, begin(login, headers))
    },

    use(asked: QueryAuthStrategyUseArgs, {headers}: Anyone) {
      const {strategyDescriptor, method, payload} = asked
      const earlier = answered.get(strategyDescriptor ?? '')
      // Checked before the running logins, since the login has new descriptors by now or has
      // already finished. The whole request must be equal: another code under an old descriptor is
      // no repeat.
      if (earlier && isEqual(earlier.asked, asked)) return earlier.repeat()
      const login = [...running].find(candidate => candidate.strategyDescriptor === strategyDescriptor)
      // A request for an older step is dropped. A restart needs no step descriptor, as it clears
      // the steps anyway.
      const isCurrent = method === 'restartStrategy' || payload?.stepDescriptor === login?.stepDescriptor
      const outcome = login && isCurrent ? respond(login, {method, payload}, headers) : null
      // Null leaves the descriptors as they are and records nothing, so the app can go on polling
      // with the same request.
      if (!login || !outcome) return null
      const given = answer(login, outcome)
      // The key is the descriptor the request came with, not the new one in `given`.
      answered.set(strategyDescriptor ?? '', {
        asked,
        // The session's address works once, and its answer may have been lost too.
        repeat: () => ('auth' in given.result ? {...given, result: resultOf(login, outcome)} : given),
      })
      return given
    },

    /** The newest of the logins that wait for what the person tells the operator. */
    atOperator: (isMeant: (login: Login) => boolean) =>
      [...running].reverse().find(login => currentStep(login)?.decided && isMeant(login)),
  }
}

const newDescriptors = () => ({strategyDescriptor: randomUUID(), stepDescriptor: randomUUID()})

const success = (event: LoginEvent | undefined, rest: object) => ({
  __typename: 'AuthStrategyResultSuccess',
  answer: {events: event ? [{__typename: `AuthStrategyAnalyticEvent${event}`, type: event}] : []},
  ...rest,
})
