/*
 * Turns a form's template into the tree that is shown, and labels that tree for GraphQL. fillStep
 * walks the template while fill and childrenOf call each other: fill puts a sent value into one
 * element, childrenOf decides which children it has. Sent nodes are a flat list, so the only link
 * to the tree is the node id, where an ending such as ".1" marks a copy or a tag. Inputs are not
 * changed; new objects are returned.
 */
import type {ElementOf, KEFormBaseElement} from '~/entities/ke-forms/protocol/elementRecords'
import type {KEFormFlatDataNodeInput, PlainValue} from '~/entities/ke-forms/protocol/formRecords'
import {element, node} from './elements'
import {labelOfTag} from './suggestions'

/**
 * The first field that is neither null nor undefined wins, so an empty string, 0 and false survive
 * as answers.
 */
export const plainOf = ({s, i, f, b}: Omit<KEFormFlatDataNodeInput, 'nodeId' | 'type'>): PlainValue =>
  s ?? i ?? f ?? b ?? null

/**
 * Parents come before their children. The template under `copy` is not entered, so callers that
 * need its fields pass it in themselves.
 */
export const everyElement = (elements: KEFormBaseElement[]): KEFormBaseElement[] =>
  elements.flatMap(parent => [parent, ...everyElement(parent.elements ?? [])])

/** The elements with the values that were sent, the copies and tags that were added, and the errors by node id. */
export function fillStep(
  elements: KEFormBaseElement[],
  nodes: KEFormFlatDataNodeInput[],
  errors: Record<string, string> = {},
) {
  /** The nodes of copies and tags: one of the stems, a point and a number. */
  const numbered = (stems: unknown[]) =>
    nodes.filter(({nodeId}) => stems.includes(nodeId.match(/^(.*)\.\d+$/)?.[1]))

  // Tags and copies exist only as far as nodes were sent for them; other elements keep the
  // children of the template.
  function childrenOf(parent: ElementOf<'CopyGroup'>, ending: string): KEFormBaseElement[] {
    const {copy, value} = parent
    if (parent.type === 'SuggestWithTags') {
      return numbered([value?.id]).map(({nodeId, s}) =>
        element('Tag', {id: nodeId, label: labelOfTag(s), value: node(nodeId, s)}),
      )
    }
    if (!copy) return (parent.elements ?? []).map(child => fill(child, ending))
    const sent = numbered(everyElement([copy]).flatMap(({value}) => value?.id ?? []))
    // Several fields of one copy share an ending, and the Set keeps it once: employer.1, since.1
    // and employer.2 give ".1" and ".2", hence two copies.
    const numbers = new Set(sent.map(({nodeId}) => nodeId.slice(nodeId.lastIndexOf('.'))))
    return [...numbers].map(number => fill(copy, number))
  }

  function fill(template: KEFormBaseElement, ending: string): KEFormBaseElement {
    const filled = {...template, elements: childrenOf(template, ending)}
    if (!template.value) return filled
    // Inside a copy the template's id "employer" becomes "employer.1"; outside one the ending is
    // empty and the id stays.
    const id = template.value.id + ending
    const sent = nodes.find(({nodeId}) => nodeId === id)
    // Without a sent node the template's own value remains as the default, under the completed id.
    if (!sent) return {...filled, error: errors[id], value: {...template.value, id}}
    const {nodeId, type, ...value} = sent
    return {...filled, error: errors[id], value: {id: nodeId, type, value}}
  }

  return elements.map(template => fill(template, ''))
}

const KINDS_WITH_OWN_TYPE = (
  'Text Button Link OrderedList CheckImageItem Wrapper Selector Spacer File RowGroup Input Textarea CopyGroup Copied ' +
  'Toggle Notice Review DisplayIcon DatePicker TimePicker ProgressBar SmsPin AddressMap SuggestWithTags'
).split(' ')

const OTHER_TYPES: Record<string, string> = {
  TEXT: 'KEFormTextPart',
  LINK: 'KEFormLinkTextPart',
  ICON: 'KEFormIconTextPart',
  EQUAL: 'KEFormConditionEqual',
  NOT_EQUAL: 'KEFormConditionNotEqual',
}

const VALUE_TYPES: Record<string, string> = {
  s: 'KEFormFlatDataNodeStringValue',
  i: 'KEFormFlatDataNodeIntValue',
  f: 'KEFormFlatDataNodeFloatValue',
  b: 'KEFormFlatDataNodeBooleanValue',
}

/** The gateway tells the members of its interfaces apart by `__typename`, and ignores it on other records. */
export function withTypeNames(data: unknown): unknown {
  if (Array.isArray(data)) return data.map(withTypeNames)
  if (!data || typeof data !== 'object') return data
  const fields = Object.fromEntries(Object.entries(data).map(([name, value]) => [name, withTypeNames(value)]))
  const type = String(fields.type)
  const elementType = `KEForm${KINDS_WITH_OWN_TYPE.includes(type) ? type : 'Plain'}Element`
  // A record without a type is named by its first key, so {s: 'x'} becomes the string value; key
  // order matters here. A type on neither list, such as Tag, becomes KEFormPlainElement.
  const name = fields.type ? (OTHER_TYPES[type] ?? elementType) : VALUE_TYPES[Object.keys(fields)[0] ?? 's']
  return {...fields, __typename: name}
}
