/*
 * Builds a component that joins a scroll container to the sheet around it through
 * `useSheetScrolling`, which supplies the scroll gesture and the inner reference.
 */
import {type ComponentType, type ElementType, type Ref, useImperativeHandle} from 'react'
import {GestureDetector} from 'react-native-gesture-handler'
import type {SCROLLABLE_TYPE} from '../constants'
import {useSheetScrolling} from './useSheetScrolling'

/** Makes an animated scroll view or list work inside a sheet. It keeps its own props and reference. */
export function createMicroBottomSheetScrollableComponent<Props extends object>(
  type: SCROLLABLE_TYPE,
  AnimatedContainer: ComponentType<Props>,
) {
  const Container: ElementType = AnimatedContainer

  return function MicroBottomSheetScrollable({ref, ...props}: Props & {ref?: Ref<unknown>}) {
    const {scrollable, scrollGesture} = useSheetScrolling(type)
    // The inner reference is needed here, so the caller's is pointed at the same view.
    useImperativeHandle(ref, () => scrollable.current, [scrollable])
    // The settings before the spread are defaults that a caller may override; the reference after
    // it is not.
    return (
      <GestureDetector gesture={scrollGesture}>
        <Container
          bounces={false}
          overScrollMode="never"
          scrollEventThrottle={16}
          keyboardShouldPersistTaps="handled"
          {...props}
          ref={scrollable}
        />
      </GestureDetector>
    )
  }
}
