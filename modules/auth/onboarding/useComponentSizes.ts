/*
 * Computes a heading's size from its text, the window's current width and a height limit, anew
 * when the window changes.
 */
import {useWindowDimensions} from 'react-native'
import {calcHeadingSize} from '~/shared/ui/uikit'

export function useComponentSizes(text: string, maxHeight: number) {
  const {width} = useWindowDimensions()
  return {headingSize: calcHeadingSize(text, width, maxHeight, 'HeadingL').size}
}
