import {GraphQLError} from 'graphql'
import isEqual from 'lodash/isEqual'
import type {KEFormBaseElement} from '~/entities/ke-forms/protocol/elementRecords'
import type {
  KEFormAction,
  KEFormFlatDataNodeInput,
  KEFormState,
  PlainValue,
} from '~/entities/ke-forms/protocol/formRecords'
import type {KEFormSelectorInput} from '~/entities/ke-forms/protocol/keForm.types'
import type {Account, Caller} from '../../contract'
import {siteOf} from '../../siteOf'
import {element} from './elements'
import {everyElement, fillStep, plainOf} from './fillStep'

/** By node id. */
export type Values = Record<string, PlainValue>

/** One specialist's way through a form. */
export interface Filling {
  type: string
  account: Account
  refId: string
  /** The stand's address, for links and pictures. */
  site: string
  /** Of all the steps sent so far. */
  values: Values
  nodes: KEFormFlatDataNodeInput[]
}

export interface Step {
  id: string
  /** Its entry in the stepper. */
  cluster?: string
  elements: KEFormBaseElement[]
  sticky?: KEFormBaseElement[]
  /** The text of the button that sends the step; null for a step without one. */
  forward?: string | null
  /** Run whenever the step is shown. */
  actions?: KEFormAction[]
  /** Run after the form has been closed on this step. */
  closeAction?: KEFormAction
  /** Errors by node id. The one under "notice" is shown as a toast, for elements that show none themselves. */
  check?(values: Values): Record<string, string | false>
}

export interface Form {
  steps(filling: Filling): Step[]
  /** Entries of the stepper that were done before the form was opened. */
  doneBefore?: string[]
  onSubmitted?(filling: Filling): void
  /** What the app does after the last step; it closes the form when none are given. */
  finalActions?(filling: Filling): KEFormAction[]
  /** A last word, which stays until the specialist closes it. */
  farewell?: KEFormBaseElement[]
}

interface Progress {
  stepId: string
  /** What each step was last sent with. */
  sent: Map<string, {nodes: KEFormFlatDataNodeInput[]; errors: Record<string, string>}>
  /**
   * The end of the form, for an app that sends the last step again because it has missed the answer. With other values
   * it is sent anew. The form begins again when it is opened again.
   */
  end?: {nodes: KEFormFlatDataNodeInput[]; state: KEFormState}
}

const hasErrors = (progress: Progress, {id}: Step) =>
  Object.keys(progress.sent.get(id)?.errors ?? {}).length > 0
const isDone = (progress: Progress, step: Step) => progress.sent.has(step.id) && !hasErrors(progress, step)

/** Runs the forms step by step. Any domain may add a form, or hear that one was sent. */
export function createForms() {
  const forms = new Map<string, Form>()
  const listeners: {type: string; hear(filling: Filling): void}[] = []
  const progresses = new Map<string, Progress>()
  const submitted: Filling[] = []

  function open({type, refId}: KEFormSelectorInput, caller: Caller) {
    const form = forms.get(type)
    if (!form) throw new GraphQLError(`Unknown form ${type}`)
    const key = [caller.token, type, refId].join('/')
    const progress: Progress = progresses.get(key) ?? {stepId: '', sent: new Map()}
    progresses.set(key, progress)

    function read(): Filling {
      const nodes = [...progress.sent.values()].flatMap(({nodes}) => nodes)
      const values = Object.fromEntries(nodes.map(node => [node.nodeId, plainOf(node)]))
      return {type, account: caller.account, refId: String(refId ?? ''), site: siteOf(caller), nodes, values}
    }

    function stepNamed(stepId?: string | null) {
      const step = form?.steps(read()).find(({id}) => !stepId || id === stepId)
      if (!step) throw new GraphQLError(`${type} has no step ${stepId}`)
      return step
    }

    /**
     * A request names no step, only its nodes. After a lost answer a step is sent again, perhaps with other values, when
     * the form is already at the next one.
     */
    function stepOf(nodes: KEFormFlatDataNodeInput[]) {
      const current = stepNamed(progress.stepId)
      const areAmong = (ids: unknown[]) => nodes.some(({nodeId}) => ids.includes(nodeId))
      if (areAmong(everyElement(current.elements).map(({value}) => value?.id))) return current
      const earlier = [...progress.sent].find(([, sent]) => areAmong(sent.nodes.map(({nodeId}) => nodeId)))
      return earlier ? stepNamed(earlier[0]) : current
    }

    return {form, progress, read, stepNamed, stepOf}
  }

  return {
    submitted,
    add: (type: string, form: Form) => void forms.set(type.toUpperCase(), form),
    onSubmitted: (type: string, hear: (filling: Filling) => void) =>
      void listeners.push({type: type.toUpperCase(), hear}),

    show(selector: KEFormSelectorInput, stepId: string | null | undefined, caller: Caller) {
      const {form, progress, read, stepNamed} = open(selector, caller)
      if (progress.end) Object.assign(progress, {stepId: '', sent: new Map(), end: undefined})
      return moveTo(stepNamed(stepId), form, read(), progress)
    },

    submit(selector: KEFormSelectorInput, nodes: KEFormFlatDataNodeInput[], caller: Caller): KEFormState {
      const {form, progress, read, stepOf} = open(selector, caller)
      if (progress.end && isEqual(progress.end.nodes, nodes)) return progress.end.state
      const step = stepOf(nodes)
      progress.sent.set(step.id, {nodes, errors: {}})
      const filling = read()
      progress.sent.set(step.id, {nodes, errors: errorsOf(step, nodes, filling.values)})
      if (hasErrors(progress, step)) return moveTo(step, form, filling, progress)

      const steps = form.steps(filling)
      const following = steps[steps.findIndex(({id}) => id === step.id) + 1]
      // The stepper lets a specialist pass over steps.
      const next = following ?? steps.find(other => !isDone(progress, other))
      if (next) return moveTo(next, form, filling, progress)

      const last = moveTo(step, form, filling, progress)
      submitted.push(filling)
      form.onSubmitted?.(filling)
      for (const {type, hear} of listeners) if (type === filling.type) hear(filling)
      const actions = form.finalActions?.(filling) ?? [{id: 'CLOSE'}]
      const state = form.farewell ? {hideStepper: true, step: farewellOf(form.farewell)} : {...last, actions}
      progress.end = {nodes, state: {...state, status: 'SUBMITTED'}}
      return progress.end.state
    },
  }
}

const farewellOf = (elements: KEFormBaseElement[]) => ({
  stepId: 'farewell',
  elements,
  navigation: {forward: {label: 'Понятно', action: {id: 'CLOSE'}}},
})

/** The app sends an empty number as 0. */
const isEmpty = (value: PlainValue) => (typeof value === 'string' ? !value.trim() : !value)

function errorsOf(step: Step, nodes: KEFormFlatDataNodeInput[], values: Values) {
  const errors: Record<string, string> = {}
  const all = everyElement(fillStep(step.elements, nodes))
  // What a sheet requires is checked by the app, and only when the sheet is used.
  const inSheets = everyElement(all.filter(({type}) => type === 'Modal'))
  for (const {isRequired, value} of all.filter(element => !inSheets.includes(element))) {
    if (isRequired && value && isEmpty(plainOf(value.value ?? {}))) errors[value.id] = 'Заполните это поле'
  }
  for (const [id, error] of Object.entries(step.check?.(values) ?? {})) if (error) errors[id] ??= error
  return errors
}

function moveTo(step: Step, form: Form, filling: Filling, progress: Progress): KEFormState {
  progress.stepId = step.id
  const {nodes = [], errors = {}} = progress.sent.get(step.id) ?? {}
  const steps = form.steps(filling)
  const previous = steps[steps.findIndex(({id}) => id === step.id) - 1]
  const notices = errors.notice
    ? [element('Notice', {id: 'notice', variant: 'AUTO', text: errors.notice})]
    : []
  const clusters = [
    ...(form.doneBefore ?? []).map(label => ({
      id: label,
      label,
      isActive: false,
      isComplete: true,
      isAvailable: false,
      isError: false,
    })),
    ...steps.flatMap(other =>
      other.cluster
        ? {
            id: other.id,
            label: other.cluster,
            isActive: other.id === step.id,
            isComplete: false,
            isAvailable: progress.sent.has(other.id),
            isError: hasErrors(progress, other),
          }
        : [],
    ),
  ]
  return {
    status: 'IN_PROGRESS',
    stepperLabel: step.cluster,
    hideStepper: clusters.length === 0,
    clusters,
    actions: step.actions,
    step: {
      stepId: step.id,
      elements: [...notices, ...fillStep(step.elements, nodes, errors)],
      stickyElements: step.sticky && fillStep(step.sticky, nodes, errors),
      navigation: {
        forward: step.forward === null ? null : {label: step.forward ?? 'Далее'},
        back: previous && {label: 'Назад', action: {id: 'GET_PREV_STEP', url: previous.id}},
        close: step.closeAction && {action: step.closeAction},
      },
    },
  }
}
