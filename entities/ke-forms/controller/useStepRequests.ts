import {type Attempt, createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {tiedTo} from '@vandro/network/session/watchSession'
import {sleep} from '@vandro/utils'
import {useLayoutEffect, useRef, useState} from 'react'
import {showToast} from '~/shared/ui/uikit'
import {reportFailure} from '../failures'
import {KEFormsService} from '../protocol/KEFormsService'
import type {StepState} from '../state/createStepState'
import {putAnswer} from './useFormAnswer'
import type {useOpenForm} from './useOpenForm'

/** The two requests that lead to another step. Only the newest one writes, and only to the form that has asked. */
export function useStepRequests({name, isOver, noteSubmit}: ReturnType<typeof useOpenForm>, step: StepState) {
  const {type, refId} = name
  const [attempts] = useState(createAttempts)
  // The ref guards against a second tap before the next drawing.
  const running = useRef({submits: 0, stepChanges: 0})
  const [drawn, setDrawn] = useState(running.current)
  const [unsentStep, setUnsentStep] = useState<StepState>()

  // biome-ignore lint/correctness/useExhaustiveDependencies: the answers that are under way belong to the form before.
  useLayoutEffect(() => attempts.end, [attempts, type, refId])

  function count(kind: keyof typeof drawn, change: number) {
    running.current = {...running.current, [kind]: running.current[kind] + change}
    setDrawn(running.current)
  }

  async function run(kind: keyof typeof drawn, request: (attempt: Attempt) => Promise<void>) {
    const attempt = attempts.begin()
    count(kind, 1)
    try {
      await request(attempt)
      // The cache tells of its new answer one timer later; the old step must not come to life in between.
      await sleep(0)
    } catch (error) {
      if (kind === 'submits') setUnsentStep(step)
      // Whoever has closed the form by now believes that it was sent.
      if (kind === 'submits' || attempt.isCurrent())
        reportFailure('Failed to get the next step', error, {type, refId, kind})
    } finally {
      count(kind, -1)
    }
  }

  return {
    isSubmitting: drawn.submits > 0,
    isClusterLoading: drawn.stepChanges > 0,
    /** The last submit of the shown step has brought no answer. */
    hasSubmitFailed: unsentStep === step,
    isBusy: () => running.current.submits + running.current.stepChanges > 0,

    async submit() {
      if (running.current.submits > 0) return
      setUnsentStep(undefined)
      await run('submits', async attempt => {
        const fault = step.isWaiting() ? await tiedTo(watchAccount(), step.settle)() : undefined
        if (!attempt.isCurrent()) throw new Error('The step was left before it could be sent')
        if (fault) return showToast(fault, {design: 'danger'})
        if (!step.canBeSent()) return
        const elements = step.fields.read()
        // The form may have been closed, and opened again, while it was being sent.
        const submit = savesOf(`form ${type} ${refId}`).add(() =>
          KEFormsService.submit({elements, type, refId}),
        )
        noteSubmit(
          submit.then(
            answer => answer?.updateKEForm,
            () => undefined,
          ),
        )
        const answer = await submit
        if (attempt.isCurrent() && !isOver()) putAnswer(name, answer?.updateKEForm)
      })
      noteSubmit()
    },

    changeStep(stepId: string) {
      // The buttons are disabled by then, but Android's own back button isn't.
      if (running.current.submits > 0) return
      void run('stepChanges', async attempt => {
        const answer = await KEFormsService.get({type, stepId, refId})
        if (attempt.isCurrent() && !isOver()) putAnswer(name, answer?.keForm)
      })
    },
  }
}
