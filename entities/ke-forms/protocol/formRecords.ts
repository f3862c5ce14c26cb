import type {KEFormBaseElement} from './elementRecords'

/** The gateway sends null for whatever it has no value for. */
export type Nullable<Fields> = {[Name in keyof Fields]?: Fields[Name] | null}

/** One answer of the server: the current step of a form. The progress itself stays on the server. */
export type KEFormState = Nullable<{
  step: KEFormStep
  clusters: KEFormCluster[]
  /** Run in their order as soon as the step is drawn. */
  actions: KEFormAction[]
  hideStepper: boolean
  stepperLabel: string
  status: string
  statusCode: unknown
}>

interface KEFormStep {
  stepId: string
  elements: KEFormBaseElement[]
  /** Pinned above the buttons. */
  stickyElements?: KEFormBaseElement[] | null
  navigation?: Nullable<Record<'forward' | 'back' | 'close', KEFormNavigationParams>> | null
}

type KEFormNavigationParams = Nullable<{label: string; action: KEFormAction}>

/** An entry of the stepper. Its id is that of the step which it leads to. */
export interface KEFormCluster {
  id: string
  label: string
  isActive: boolean
  isComplete: boolean
  isAvailable: boolean
  isError: boolean
}

export type KEFormAction = {id: string} & Nullable<{
  /** The page of a "REDIRECT", the step id of a "GET_PREV_STEP". */
  url: string
  deeplink: string
  formType: string
  refId: number | string
}>

/** What an element or a button runs where the server names no action. */
export const SUBMIT_ACTION: KEFormAction = {id: 'SUBMIT'}

export type PlainValue = string | number | boolean | null

/** The one member that matches the node's type. */
type NodeMembers = Nullable<{s: string; i: number; f: number; b: boolean}>

export interface KEFormFlatDataNode {
  /** What the server knows the value by; not always the id of its element. */
  id: string
  /** "STRING", "INT", "FLOAT" or "BOOLEAN". */
  type: string
  value?: NodeMembers | null
}

export type KEFormFlatDataNodeInput = {nodeId: string; type: string} & NodeMembers

/** What has been entered, by field name. A copy group and a set of tags hold a list, with an entry for each. */
export interface FormValues {
  [fieldName: string]: FieldValue
}

type FieldValue = KEFormFlatDataNode | FormValues[] | null | undefined
