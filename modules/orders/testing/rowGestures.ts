import {act, fireEvent, screen} from '@testing-library/react'
import {ORDER_SNIPPET_LOCATOR} from '../snippet/body/SnippetBody'

// For tests, with fake timers.

const SLIDE_MS = 200

export const cardOf = (orderId: string) => screen.getByTestId(ORDER_SNIPPET_LOCATOR + orderId)

export const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

export function rowStateOf(orderId: string) {
  const card = screen.queryByTestId(ORDER_SNIPPET_LOCATOR + orderId)
  if (!card) return 'collapsed'
  return card.closest('[style*="translateX"]') ? 'slid out' : 'in place'
}

/** Drags the order's row to the left and waits until it has come to rest. */
export async function swipe(orderId: string) {
  const card = cardOf(orderId)
  // jsdom's events don't know where on the page they are.
  const mouse = (type: string, pageX: number) =>
    fireEvent(card, Object.assign(new MouseEvent(type, {bubbles: true, buttons: 1}), {pageX, pageY: 0}))
  mouse('mousedown', 380)
  mouse('mousemove', 350)
  mouse('mousemove', 50)
  mouse('mouseup', 50)
  await pass(SLIDE_MS)
}
