import type {
  FormValues,
  KEFormFlatDataNode,
  KEFormFlatDataNodeInput,
  PlainValue,
} from '../protocol/formRecords'

export type MaybeNode = KEFormFlatDataNode | null | undefined

const MEMBERS: Partial<Record<string, 's' | 'i' | 'f' | 'b'>> = {
  STRING: 's',
  INT: 'i',
  FLOAT: 'f',
  BOOLEAN: 'b',
}

export const hasKnownType = (node: Pick<KEFormFlatDataNode, 'type'>) => node.type in MEMBERS

export function getElementValue(node: MaybeNode): PlainValue {
  const member = node && MEMBERS[node.type]
  return (member && node.value?.[member]) ?? null
}

/** Empty for a node that holds nothing. */
export const getValueText = (node: MaybeNode) => String(getElementValue(node) ?? '')

export function updateValue({
  id,
  type,
  value,
}: {
  id: string
  type: string
  value?: PlainValue
}): KEFormFlatDataNode {
  switch (type) {
    case 'STRING':
      return {id, type, value: {s: String(value ?? '')}}
    case 'INT':
      return {id, type, value: {i: toNumber(value)}}
    case 'FLOAT':
      return {id, type, value: {f: toNumber(value)}}
    case 'BOOLEAN':
      return {id, type, value: {b: Boolean(value)}}
    default:
      throw new Error("type doesn't exist")
  }
}

/** A Russian keyboard offers the decimal comma. */
const toNumber = (value?: PlainValue) => Number(typeof value === 'string' ? value.replace(',', '.') : value)

/** Ticks may arrive as texts, and become truth values at the first tap. */
export const isTicked = (node: MaybeNode) =>
  node?.type === 'BOOLEAN' ? !!node.value?.b : node?.value?.s === 'true'

/** The server's error is shown only while the value is still the one that it was found in. */
export function handleChangeElementError({
  error,
  originalValue,
  currentValue,
}: {
  error?: string | null
  originalValue: MaybeNode
  currentValue: MaybeNode
}) {
  const comparable = (node: MaybeNode) => {
    const value = getElementValue(node)
    return typeof value === 'string' ? value.trim() : value
  }
  return error && comparable(originalValue) === comparable(currentValue) ? error : undefined
}

/** A node is sent under its own id, whatever the name of its field. */
export function parseSubmitFormRequest(values: FormValues): KEFormFlatDataNodeInput[] {
  return Object.entries(values).flatMap(([name, value]) => {
    if (!name || !value) return []
    if (Array.isArray(value)) return value.flatMap(parseSubmitFormRequest)
    return {nodeId: String(value.id), type: value.type, ...value.value}
  })
}
