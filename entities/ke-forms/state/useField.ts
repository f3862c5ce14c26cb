import {usePersistCallback} from '@vandro/hooks'
import {useLayoutEffect, useState} from 'react'
import type {KEFormBaseElement} from '../protocol/elementRecords'
import type {FormValues, PlainValue} from '../protocol/formRecords'
import {
  getValueText,
  handleChangeElementError,
  hasKnownType,
  type MaybeNode,
  updateValue,
} from '../values/nodes'
import {usePlace, useStepValue} from './stepContext'

/** Binds an element to its field. Without a value node it starts empty, and writes a text under its own id. */
export function useField(element: KEFormBaseElement, initial: MaybeNode = element.value) {
  const {fields} = usePlace()
  const id = element.id ?? ''
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new record of the same step leaves what was entered.
  useLayoutEffect(() => fields.hold(id, initial), [fields, id])
  const node = useStepValue(() => fields.getNode(id) ?? initial)

  /** In the type of the server's node unless another is given. Gives what the field holds then. */
  const setValue = usePersistCallback((value: PlainValue, type?: string) => {
    const base = fields.getNode(id) ?? element.value ?? {id, type: 'STRING'}
    const next = {id: base.id, type: type ?? base.type, value}
    if (hasKnownType(next)) fields.set(id, updateValue(next))
    return fields.getNode(id)
  })

  const error = handleChangeElementError({
    error: element.error,
    originalValue: element.value,
    currentValue: node,
  })
  return {node, setValue, error}
}

/** The text stays as it was typed, although the node of "1," is the number 1 and that of "" is 0. */
export function useTextField(element: KEFormBaseElement) {
  const {node, setValue, error} = useField(element)
  const [typed, setTyped] = useState<{text: string; node: MaybeNode}>()
  const text = typed && typed.node === node ? typed.text : getValueText(node)

  const setText = usePersistCallback((next: string) => {
    if (next !== text) setTyped({text: next, node: setValue(next)})
  })
  return {text, setText, error}
}

/** For an element that keeps a list of its own: `read` gives the values of each entry when the step is sent. */
export function useListField({id}: KEFormBaseElement, read: () => FormValues[]) {
  const {fields} = usePlace()
  const readLatest = usePersistCallback(read)
  useLayoutEffect(() => {
    const release = fields.hold(id ?? '')
    fields.set(id ?? '', readLatest)
    return release
  }, [fields, id, readLatest])
}
