import type {KEFormAction, KEFormFlatDataNode, Nullable} from './formRecords'

export const FormElementType = {
  text: 'Text',
  button: 'Button',
  link: 'Link',
  checkboxGroup: 'CheckboxGroup',
  collapsedGroup: 'CollapsedGroup',
  radioGroup: 'RadioGroup',
  orderedList: 'OrderedList',
  checkItem: 'CheckItem',
  checkImageItem: 'CheckImageItem',
  wrapper: 'Wrapper',
  selector: 'Selector',
  spacer: 'Spacer',
  file: 'File',
  rowGroup: 'RowGroup',
  input: 'Input',
  doubleInput: 'DoubleInput',
  textarea: 'Textarea',
  copyGroup: 'CopyGroup',
  copied: 'Copied',
  toggle: 'Toggle',
  notice: 'Notice',
  review: 'Review',
  displayIcon: 'DisplayIcon',
  radioImageGroup: 'RadioImageGroup',
  radioButtonGroup: 'RadioButtonGroup',
  checkboxImageGroup: 'CheckboxImageGroup',
  datePicker: 'DatePicker',
  timePicker: 'TimePicker',
  progressBar: 'ProgressBar',
  smsPin: 'SmsPin',
  addressMap: 'AddressMap',
  hiddenInput: 'HiddenInput',
  registrationAvatar: 'RegistrationAvatar',
  suggestWithTags: 'SuggestWithTags',
  tag: 'Tag',
  modal: 'Modal',
} as const

export type ElementKind = (typeof FormElementType)[keyof typeof FormElementType]

export type KEFormBaseElement = {type: string} & Nullable<{
  /** Unique within the step, but for the copies of a copy group. Layout elements may have none. */
  id: string
  /** Elements with the same one hand their values to each other. */
  syncId: string
  value: KEFormFlatDataNode
  label: string
  error: string
  isRequired: boolean
  elementColor: string
  elementSize: string
  groupParams: GroupParams
  elements: KEFormBaseElement[]
}>

/** The element is one of a run of fields that is drawn as one block. */
export type GroupParams = Nullable<{isGroup: boolean; isFirst: boolean; isLast: boolean}>

/** What the kinds carry beyond the common fields, as far as the app reads it. */
interface OwnFields {
  Text: {align: string; parts: CompoundText[]}
  Button: {buttonIcon: string; buttonIconAlign: string; action: KEFormAction}
  Link: {action: KEFormAction}
  OrderedList: {items: {type: string; parts?: CompoundText[] | null}[]}
  CheckImageItem: {icon: string; backgroundColor: string}
  Wrapper: {conditionForHiding: HidingCondition[]}
  Selector: {placeholder: string; options: {code: string; name: string}[]}
  Spacer: {spaces: number}
  File: {maxFiles: number}
  RowGroup: {layoutMode: string}
  Input: {
    placeholder: string
    trailingIconUrl: string
    /** The id of the Modal element that a touch opens. */
    modalId: string
    unit: string
    pattern: string
    keyboardType: string
    maskType: string
    isReadonly: boolean
  }
  Textarea: {placeholder: string; rows: number}
  /** `titles` also limits the number of copies. `copy` is the template of a new one. */
  CopyGroup: {button: string; titles: string[]; copy: KEFormBaseElement & {isRemovable?: boolean | null}}
  Copied: {isRemovable: boolean}
  Toggle: {description: string}
  Notice: {text: string; variant: string}
  Review: {positive: boolean; tags: string[]; caption: string; name: string; date: string}
  DisplayIcon: {
    icon: string
    iconHeight: number
    iconWidth: number
    iconAlign: string
    containerWidth: number
    containerHeight: number
    containerBackgroundColor: string
    containerBorderRadius: string
  }
  DatePicker: {minDate: string; maxDate: string}
  TimePicker: {
    placeholder: string
    minTime: number
    maxTime: number
    intervalLength: number
    hideInput: boolean
  }
  ProgressBar: {count: number; maxCount: number; elementColorNotChecked: string}
  AddressMap: {inputPlaceholder: string}
  SuggestWithTags: {suggestionType: string; inputPlaceholder: string}
}

/** Every own field may be missing, so any element can be read as one of any kind. */
export type ElementOf<Kind extends ElementKind> = KEFormBaseElement &
  (Kind extends keyof OwnFields ? Nullable<OwnFields[Kind]> : unknown)

export const isOfKind = <Kind extends ElementKind>(
  element: KEFormBaseElement,
  kind: Kind,
): element is ElementOf<Kind> & {type: Kind} => element.type === kind

/** A part of a text: a plain run ("TEXT"), a link ("LINK") or a picture ("ICON"). */
export type CompoundText = {type: string} & Nullable<{
  text: string
  variant: string
  color: string
  href: string
  webViewTitle: string
  src: string
  width: number
  height: number
}>

export interface HidingCondition {
  /** The element whose value decides. */
  toggleId: string
  hiddenId: string
  condition: {type: string; targetValue?: string | null}
}
