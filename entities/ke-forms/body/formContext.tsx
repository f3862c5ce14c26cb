import {type ComponentType, createContext, type RefObject, useContext} from 'react'
import type {LayoutChangeEvent, ScrollView, View} from 'react-native'
import type {FormController} from '../controller/useForms'
import type {ElementKind, ElementOf, HidingCondition, KEFormBaseElement} from '../protocol/elementRecords'
import {getElementKey} from '../values/elementTree'

/** What a container may hand to the elements in it. Each kind takes what concerns it. */
interface Handed {
  /** Of the Wrapper whose direct child the element is. */
  conditionForHiding?: HidingCondition[] | null
  /** False takes away the space that a text or a picture keeps above itself. */
  withMargin?: boolean
  /** A press on the element acts for the container, as on the text of a check item. */
  onPress?: () => void
  /** The element stands at the top level of a page. */
  isPageVariant?: boolean
}

export type ElementProps<Kind extends ElementKind = never> = Handed & {
  element: [Kind] extends [never] ? KEFormBaseElement : ElementOf<Kind>
}

interface KeForm extends FormController {
  scrollViewRef: RefObject<ScrollView | null>
  /** The step's list of elements inside the scroll view. */
  listRef: RefObject<View | null>
  /** Told of the field that is being typed in, which then stays in view over the keyboard. */
  onRowFocusChange(row: View | null): void
  onScrollViewLayout(event: LayoutChangeEvent): void
}

export const KeFormContext = createContext<KeForm | null>(null)

/** The `Element` component: it imports every container, so that no container can import it in turn. */
export const DispatchContext = createContext<ComponentType<ElementProps>>(() => null)

export function useKeForm() {
  const form = useContext(KeFormContext)
  if (!form) throw new Error('useKeForm must be used within a KeFormContext')
  return form
}

export function ChildElement(props: ElementProps) {
  const Element = useContext(DispatchContext)
  return <Element {...props} />
}

export function ElementList({elements, ...handed}: Handed & {elements?: KEFormBaseElement[] | null}) {
  const Element = useContext(DispatchContext)
  return elements?.map((element, index) => (
    <Element key={getElementKey(element, index)} element={element} {...handed} />
  ))
}

/** Gives the function that scrolls the body to some points above one of its views. */
export function useScrollToView() {
  const {scrollViewRef, listRef} = useKeForm()
  return (view: View | null | undefined, pointsAbove: number, onFailure?: () => void) => {
    if (!listRef.current) return
    const scroll = (_x: number, y: number) =>
      scrollViewRef.current?.scrollTo({y: Math.max(0, y - pointsAbove), animated: true})
    view?.measureLayout(listRef.current, scroll, () => onFailure?.())
  }
}
