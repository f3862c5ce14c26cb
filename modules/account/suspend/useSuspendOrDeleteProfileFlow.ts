import {useMergeState, useMount, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {chooseErrorLogLevel, DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {useGoBackIfCurrent, useIsRouteOpen} from '@vandro/rke-navigation'
import {SOMETHING_BROKE} from '@vandro/utils-rn/friendlyErrorAlert'
import {showSavingError} from '~/entities/ke-profile-entity'
import {alert} from '~/platform/alert'
import {useOfferRetry} from '../useOfferRetry'
import {SuspendOrDeleteProfileAnalytics as analytics} from './SuspendOrDeleteProfileAnalytics'
import {type Answers, isIntent, type StepDescription} from './stepDescription'
import {deleteProfile, loadStep, requestDeleteProfile, suspendProfile} from './suspendRequests'

const tags = [DomainEnum.KE_SETTINGS_SUSPENSION]

interface Refusal {
  message?: string
}

const textOf = ({message}: Refusal) => message || SOMETHING_BROKE.title

const STEP_EVENTS = {
  chooseAction: undefined,
  reason: analytics.ProfileRemoveReasonOpen,
  warning: analytics.ProfileRemoveWarningOpen,
  error: analytics.ProfileRemoveError,
}

/** How far the specialist has come. A request that is repeated goes on from where it was first made. */
interface Progress {
  /** The latest step. The button runs its action. */
  info?: StepDescription
  /** The latest step that is to be shown. */
  renderingInfo?: StepDescription
  selectedItemId?: string
  /** Those for which `info` came. */
  answers: Answers
  /** The code's screen has taken the place of the steps, for good. */
  isPinConfirmationActive?: boolean
}

interface State extends Progress {
  isLoading?: boolean
  pinError?: string
}

/** Follows the server's steps, from the screen's opening to a final action. One request runs at a time. */
export function useSuspendOrDeleteProfileFlow(prepId: string) {
  const dispatch = useAppDispatch()
  const isOpen = useIsRouteOpen()
  const leave = useGoBackIfCurrent()
  const offerRetry = useOfferRetry()
  const [state, merge] = useMergeState<State>({answers: {}, isLoading: true})
  const [run, isSubmitting] = useWriteOnce((work: () => Promise<unknown>) => work())

  /** Without a step on the screen there is nothing to stay for. */
  const leaveIfEmpty = (at: Progress) => (at.renderingInfo || at.isPinConfirmationActive ? undefined : leave)

  /** A request that stays unanswered is logged and offered again. */
  async function attempt(failure: string, at: Progress, work: () => Promise<void>) {
    try {
      await work()
    } catch (error) {
      merge({isLoading: false})
      chooseErrorLogLevel({error, tags}, `${LogTags.SuspensionProfile} ${failure}`)
      offerRetry(error, () => run(() => attempt(failure, at, work)), leaveIfEmpty(at))
    }
  }

  /** A final action. Whoever has left the screen before it failed believes that it is done. */
  const act = (failure: string, at: Progress, work: () => Promise<void>) =>
    attempt(failure, at, () =>
      work().catch(error => {
        if (!isOpen()) showSavingError(error)
        throw error
      }),
    )

  const load = (answers: Answers, at: Progress) =>
    attempt('Unable to load suspension and delete info', at, async () => {
      merge({isLoading: true})
      const info = await loadStep(answers)
      if (!isOpen()) return
      const {renderingInfo, selectedItemId} = info.immediatlyAction
        ? at
        : {renderingInfo: info, selectedItemId: undefined}
      const next = {info, answers, renderingInfo, selectedItemId}
      merge({...next, isLoading: false})
      if (answers.intent && info.code)
        STEP_EVENTS[info.code]?.({profile_remove_type: answers.intent, prep_id: prepId})
      if (info.immediatlyAction) await submit(next)
    })

  async function submit(at: Progress): Promise<void> {
    const button = at.info?.bottomAction
    if (!button) return
    switch (button.action) {
      case 'selectItem':
        return choose(at)
      case 'sendSuspendRequest':
        return suspend(at)
      case 'sendDeleteRequest':
        return requestPin(at)
      case 'dangerouslyDeleteProfile':
        return confirmDeletion(at)
      default:
        logger.warn({msgData: {...button}, tags}, 'Unexpected info.bottomAction.action')
    }
  }

  /** The first choice is the intent, every later one a reason for it. */
  async function choose(at: Progress) {
    const {selectedItemId: id} = at
    const {intent} = at.answers
    if (!id) return
    if (!intent) return isIntent(id) ? load({intent: id}, at) : undefined
    analytics.ProfileRemoveReasonSubmit({
      profile_remove_type: intent,
      profile_remove_reason: id,
      prep_id: prepId,
    })
    await load({reason: id, intent}, at)
  }

  function showRefusal(refusal: Refusal | undefined, at: Progress) {
    if (!refusal) return
    alert.show({
      message: textOf(refusal),
      buttons: [{text: 'Закрыть', onPress: leaveIfEmpty(at)}],
    })
  }

  /** The comment is what was chosen on this very step: the server has the reason already. */
  const suspend = (at: Progress) =>
    act('Failed to suspend profile', at, async () =>
      showRefusal(await dispatch(suspendProfile(prepId, at.selectedItemId ?? '')), at),
    )

  function confirmDeletion(at: Progress) {
    const remove = () =>
      act('Failed delete profile', at, async () =>
        showRefusal(await dispatch(deleteProfile(prepId, {reason: at.answers.reason})), at),
      )
    alert.show({
      message: 'Вы уверены, что хотите удалить анкету?',
      buttons: [
        {text: 'Отмена', style: 'cancel', onPress: at.info?.immediatlyAction ? leave : undefined},
        {text: 'Удалить', onPress: () => run(remove)},
      ],
    })
  }

  const requestPin = (at: Progress) =>
    attempt('Failed to request delete profile', at, async () => {
      merge({pinError: undefined})
      const answer = await requestDeleteProfile()
      merge({isPinConfirmationActive: true, pinError: answer?.message})
    })

  const submitPin = (pin: string) =>
    act('Failed delete profile', state, async () => {
      merge({pinError: undefined})
      const refusal = await dispatch(deleteProfile(prepId, {pin, reason: state.answers.reason}))
      merge({pinError: refusal && textOf(refusal)})
    })

  useMount(() => run(() => load({}, state)))

  return {
    ...state,
    isSubmitting,
    select: (selectedItemId: string) => merge({selectedItemId}),
    onSubmit: () => run(() => submit(state)),
    onResendPin: () => run(() => requestPin(state)),
    onSubmitPin: (pin: string) => run(() => submitPin(pin)),
  }
}
