import {act} from '@testing-library/react'

type Measured = Element & {__reactLayoutHandler?: (event: object) => void}

/** jsdom measures nothing: tells the nearest view with an `onLayout`, from this element upwards, its size. */
export function layOut(element: Element, size: {width: number; height: number}) {
  let view: Measured | null = element
  while (view && !view.__reactLayoutHandler) view = view.parentElement
  const onLayout = view?.__reactLayoutHandler
  if (!onLayout) throw new Error('No view here waits for its layout')
  act(() => onLayout({nativeEvent: {layout: {x: 0, y: 0, ...size}}}))
}
