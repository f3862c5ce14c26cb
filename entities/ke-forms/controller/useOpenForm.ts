import {watchAccount} from '@vandro/ke-common/account/accountState'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {type FormDescriptor, getKeForm, setKeForm} from '@vandro/ke-common/store/shutters'
import {useCloseOwnRoute, useRkeNavigation} from '@vandro/rke-navigation'
import {useLayoutEffect, useRef} from 'react'
import {dropAnswer, type FormAnswer, type FormName, useFormAnswer} from './useFormAnswer'

interface Shown {
  descriptor: FormDescriptor
  answer?: FormAnswer
}

/** The answer to a form that is on its way; nothing when it is lost. */
type Submit = Promise<FormAnswer['state']>

const nameOf = ({type = '', refId = '0', fromPage}: FormDescriptor): FormName => ({type, refId, fromPage})

/** A form from its first request to its end. It ends once, and however it goes, its opener hears of it. */
export function useOpenForm(given: FormDescriptor) {
  const navigation = useRkeNavigation()
  const closeOwnRoute = useCloseOwnRoute()
  const dispatch = useAppDispatch()
  const shown = useRef<Shown>({descriptor: given})
  const isOver = useRef(false)
  const submitUnderWay = useRef<Submit>(undefined)

  // An ended form stays as it was while its route slides away, and leaves the next descriptor to the next host.
  const descriptor = isOver.current ? shown.current.descriptor : given
  const name = nameOf(descriptor)
  const query = useFormAnswer(name, !isOver.current)
  const answer = isOver.current ? shown.current.answer : query.answer

  // biome-ignore lint/correctness/useExhaustiveDependencies: another form in the same host ends this one too.
  useLayoutEffect(() => {
    const account = watchAccount()
    return () => {
      if (!isOver.current && account.isCurrent()) void endUnclosed(shown.current, submitUnderWay.current)
    }
  }, [name.type, name.refId])

  useLayoutEffect(() => {
    shown.current = {descriptor, answer}
  })

  return {
    ...query,
    answer,
    descriptor,
    name,
    isOver: () => isOver.current,

    /** Called when the form is sent, and without a submit once its answer is shown. */
    noteSubmit(submit?: Submit) {
      submitUnderWay.current = submit
    },

    /** Tells whether this call has closed the form. */
    async close(before?: () => Promise<void>) {
      if (isOver.current || !navigation.isFocused()) return false
      isOver.current = true
      const submit = submitUnderWay.current
      await before?.()
      closeOwnRoute()
      dispatch(setKeForm({}))
      dropAnswer(name.type)
      void tellOpener(shown.current, submit)
      return true
    },
  }
}

/** A deep link, a pushed screen or another form has taken the form's place. */
async function endUnclosed(shown: Shown, submit?: Submit) {
  dropAnswer(nameOf(shown.descriptor).type)
  const {dispatch, getState} = await getAppStore()
  if (getKeForm(getState()) === shown.descriptor) dispatch(setKeForm({}))
  await tellOpener(shown, submit)
}

/** A form can be closed while it is being sent: the server acts on it all the same, so its answer has the last word. */
async function tellOpener({descriptor, answer}: Shown, submit?: Submit) {
  const {type, refId} = nameOf(descriptor)
  const account = watchAccount()
  const {status, statusCode} = (await submit) ?? answer?.state ?? {}
  if (account.isCurrent()) descriptor.onCloseCallback?.({formType: type, refId, status, statusCode})
}
