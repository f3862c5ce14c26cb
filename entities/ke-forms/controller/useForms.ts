import {useIsMounted, usePersistCallback} from '@vandro/hooks'
import type {FormDescriptor} from '@vandro/ke-common/store/shutters'
import {LogTags, logger} from '@vandro/ke-logger'
import {type RefObject, useEffect, useMemo, useRef} from 'react'
import type {MicroBottomSheetRef} from '~/shared/ui/uikit'
import {FORMS_TAGS, reportFailure} from '../failures'
import type {KEFormAction, KEFormCluster, KEFormState} from '../protocol/formRecords'
import {createStepState} from '../state/createStepState'
import {type FormCallbacks, openInWebView} from './CALLBACKS'
import {useOpenForm} from './useOpenForm'
import {useStepRequests} from './useStepRequests'

const WAYS_OUT = ['CLOSE', 'BACK', 'REDIRECT', 'OPEN_FORM']

const isLeaving = (state?: KEFormState | null) =>
  state?.status === 'SUBMITTED' && !!state.actions?.some(({id}) => WAYS_OUT.includes(id))

export type FormController = ReturnType<typeof useForms>

/** Runs one shown form: its steps, the server's actions and its closing. Without a sheet it is that of a page. */
export function useForms(
  given: FormDescriptor,
  {actionHandlers, additionalCallbacks}: FormCallbacks,
  sheet?: RefObject<MicroBottomSheetRef | null>,
) {
  const isPage = !sheet
  const form = useOpenForm(given)
  const {descriptor, name, answer} = form
  const data = answer?.state
  const stepId = data?.step?.stepId ?? ''
  const stepKey = [name.type, name.refId, stepId].join('/')
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new answer for the same step keeps what was entered.
  const step = useMemo(createStepState, [stepKey])
  const {isSubmitting, isClusterLoading, ...requests} = useStepRequests(form, step)

  const onCloseForm = usePersistCallback(async (): Promise<void> => {
    const isClosed = await form.close(
      isPage ? undefined : () => actionHandlers.handleKeFormModalCloseAction(descriptor),
    )
    const closeAction = data?.step?.navigation?.close?.action
    if (isClosed && closeAction) await handleAction(closeAction)
  })

  async function runAction(action: KEFormAction) {
    switch (action.id) {
      case 'SUBMIT':
        if (!isLeaving(data)) return requests.submit()
        // The last step can still be tapped while what follows the form is on its way. If it has led nowhere, as without
        // network, it is tried again.
        return isPage && actionsUnderWay.current === 0 ? followAnswer() : undefined
      case 'GET_PREV_STEP':
        return requests.changeStep(action.url ?? '')
      case 'CLOSE':
      case 'BACK':
        return sheet ? sheet.current?.close() : onCloseForm()
      case 'REDIRECT':
        if (!isPage) await onCloseForm()
        return actionHandlers.handleKeFormRedirectAction(action, descriptor, isPage)
      case 'OPEN_FORM':
        if (!isPage) await onCloseForm()
        return actionHandlers.handleKeFormOpenFormAction(action)
      case 'RELOAD':
      case 'REGISTRATION_START':
      case 'REGISTRATION_SUCCESS':
        // Known, but nothing for this app to do.
        return
      default:
        logger.warn({msgData: {actionId: action.id}, tags: FORMS_TAGS}, `${LogTags.KeForms} Unknown action`)
    }
  }

  const handleAction = usePersistCallback(
    (action: KEFormAction): Promise<void> =>
      runAction(action).catch(error =>
        reportFailure('Failed to run an action', error, {actionId: action.id}),
      ),
  )

  const actionsUnderWay = useRef(0)
  async function followAnswer() {
    actionsUnderWay.current += 1
    await Promise.all((data?.actions ?? []).map(handleAction))
    actionsUnderWay.current -= 1
  }

  // Once for each answer, and only when the submit that has brought it is over: one of the actions may be the next.
  const arrival = [answer?.arrival, name.fromPage].join('/')
  const handledArrival = useRef<string>(undefined)
  useEffect(() => {
    if (isSubmitting || form.isOver() || handledArrival.current === arrival) return
    handledArrival.current = arrival
    void followAnswer()
  })

  return {
    data,
    type: name.type,
    stepId,
    /** Another one means that all elements start afresh. */
    stepKey,
    isMounted: useIsMounted(),
    step,
    isPage,
    isLoading: form.isLoading,
    error: form.error,
    refetch: form.refetch,
    isSubmitting,
    isClusterLoading,
    hasSubmitFailed: requests.hasSubmitFailed,
    handleAction,
    onCloseForm,
    additionalCallbacks,

    changeCluster({id}: KEFormCluster) {
      if (!requests.isBusy()) requests.changeStep(id)
    },

    /** For a link in a text. The form waits beneath the page, with all that was typed. */
    openLink(url: string, title: string) {
      if (!form.isOver()) void openInWebView(url, title)
    },
  }
}
