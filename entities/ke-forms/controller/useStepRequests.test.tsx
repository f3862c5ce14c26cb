/*
 * Checks how a step's submit treats uploads that were handed to step.waitFor: it holds the request
 * back, blocks the way back, tells of a form that was not sent, and lets go after ten seconds
 * until the next press. The hook runs on real step state with KEFormsService mocked, and each test
 * settles its upload by hand.
 */
import {act, renderHook} from '@testing-library/react'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {createManageablePromise, sleep} from '@vandro/utils'
import {showToast} from '~/shared/ui/uikit'
import {KEFormsService} from '../protocol/KEFormsService'
import {createStepState, type StepState} from '../state/createStepState'
import type {useOpenForm} from './useOpenForm'
import {useStepRequests} from './useStepRequests'

// Replaces the whole kit, so showToast is all that the code under test can import from it.
jest.mock('~/shared/ui/uikit', () => ({showToast: jest.fn()}))

const submit = jest.spyOn(KEFormsService, 'submit').mockResolvedValue(null)

/**
 * Has just the three members that the hook takes from an open form, hence the cast below.
 */
const form = {name: {type: 'REVIEW', refId: '1'}, isOver: () => false, noteSubmit: jest.fn()}
const drawForm = (step: StepState) =>
  renderHook(() => useStepRequests(form as unknown as ReturnType<typeof useOpenForm>, step))

// Unmounting ends the attempt, so submit throws once the upload settles, before anything is sent.
// A failed submit is reported even when its attempt is no longer current, which gives the one
// toast.
test.each([
  ['is told that it was not sent', () => {}, 1],
  ['is told nothing after a log-out', forgetAccount, 0],
])('whoever closes a form that waits for its photos %s', async (_what, meanwhile, toasts) => {
  jest.clearAllMocks()
  const upload = createManageablePromise<void>()
  const step = createStepState()
  step.waitFor(upload.promise)
  const {result, unmount} = drawForm(step)

  // The promise is dropped on purpose: it can't settle before the upload does, so awaiting it here
  // would hang.
  act(() => void result.current.submit())
  unmount()
  meanwhile()
  await act(async () => upload.res())
  // The step looks for further work in a turn of its own.
  await act(() => sleep(10))

  expect(submit).not.toHaveBeenCalled()
  expect(showToast).toHaveBeenCalledTimes(toasts)
})

test('the way back is closed while a form is being sent, as its buttons are', async () => {
  const get = jest.spyOn(KEFormsService, 'get').mockResolvedValue(null)
  const upload = createManageablePromise<void>()
  const step = createStepState()
  step.waitFor(upload.promise)
  const {result} = drawForm(step)

  act(() => void result.current.submit())
  // The submit was counted synchronously, so changeStep returns before it asks for anything.
  act(() => result.current.changeStep('before'))
  expect(get).not.toHaveBeenCalled()

  await act(async () => upload.res())
  await act(() => sleep(10))
  expect(submit).toHaveBeenCalled()
})

test('a photo that goes up for long holds the step for ten seconds, and is waited for again by the next press', async () => {
  // Fake timers stay on from here, so the tests that sleep in real time have to come before this
  // one.
  jest.useFakeTimers()
  jest.clearAllMocks()
  const upload = createManageablePromise<void>()
  const step = createStepState()
  step.waitFor(upload.promise)
  const {result} = drawForm(step)
  async function press() {
    act(() => void result.current.submit())
    expect(result.current.isSubmitting).toBe(true)
    // One millisecond past the ten seconds that the step waits.
    await act(() => jest.advanceTimersByTimeAsync(10_001))
    expect(result.current.isSubmitting).toBe(false)
  }

  await press()
  expect(showToast).toHaveBeenCalledWith(expect.stringContaining('Ещё загружается'), expect.anything())
  expect(submit).not.toHaveBeenCalled()
  upload.res()
  await press()
  expect(submit).toHaveBeenCalledTimes(1)
})

// The first press runs out of time in both cases. With a fault the second press only shows it and
// the third sends, 0 then 1 submits; without one the second press sends already, 1 then 2.
test.each([
  ['is told at the next press', 'Фото не загрузилось', 0],
  ['and was replaced since holds nothing up', undefined, 1],
])('a photo that fails after its step was freed %s', async (_what, fault, submits) => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  const upload = createManageablePromise<void>()
  const step = createStepState()
  step.waitFor(upload.promise, () => fault)
  const {result} = drawForm(step)
  async function press() {
    act(() => void result.current.submit())
    await act(() => jest.advanceTimersByTimeAsync(10_001))
  }

  await press()
  // The upload settles between two presses, when no submit is waiting for it.
  await act(async () => upload.res())
  await press()
  expect(submit).toHaveBeenCalledTimes(submits)
  if (fault) expect(showToast).toHaveBeenLastCalledWith(fault, expect.anything())
  await press()
  expect(submit).toHaveBeenCalledTimes(submits + 1)
})
