/*
 * Builds the dialog from plain elements and puts it into a system window, while the queue decides
 * when each one opens. The window's `close` goes back to the queue, so that `forget` can take an
 * open dialog away.
 */
import {openSystemWindow} from '../phone/systemWindow'
import {alertsInTurn} from './alertsInTurn'
import type {AlertButton} from './contract'

const MOST_BUTTONS = 3

const CARD_STYLE = `margin: auto; box-sizing: border-box; width: min(320px, 100% - 48px); padding: 24px 24px 12px;
  border-radius: 4px; background: #fff; box-shadow: 0 8px 24px rgba(0, 0, 0, 0.3); white-space: pre-line;
  overflow-wrap: anywhere;`
const TITLE_STYLE = 'margin-bottom: 12px; font-size: 20px; font-weight: 500;'
const MESSAGE_STYLE = 'margin-bottom: 12px; color: #5f6368;'
const BUTTONS_STYLE = 'display: flex; flex-wrap: wrap; justify-content: flex-end;'
const BUTTON_STYLE = `min-height: 48px; padding: 0 12px; border: 0; background: none; cursor: pointer;
  font: inherit; font-weight: 500; color: #00796b;`

function draw<Tag extends 'div' | 'button'>(tag: Tag, style: string, text = '') {
  const element = document.createElement(tag)
  element.style.cssText = style
  element.textContent = text
  return element
}

export const alert = alertsInTurn(({title = '', message = '', buttons, cancelable = false}, onDismiss) => {
  const card = draw('div', CARD_STYLE)
  card.setAttribute('role', 'alertdialog')
  card.setAttribute('aria-modal', 'true')
  card.setAttribute('aria-label', title || message)
  if (title) card.append(draw('div', TITLE_STYLE, title))
  if (message) card.append(draw('div', MESSAGE_STYLE, message))

  // Only a cancelable dialog hands over `onDismiss`; the others stay open at a touch beside them
  // or the back button.
  const close = openSystemWindow(card, cancelable ? onDismiss : undefined)
  const drawButton = ({text, onPress}: AlertButton) => {
    const button = draw('button', BUTTON_STYLE, text)
    button.addEventListener('click', () => {
      // The window goes first, because `onPress` moves the queue on and may open the next dialog
      // at once.
      close()
      onPress?.()
    })
    return button
  }

  const row = draw('div', BUTTONS_STYLE)
  // With four buttons the last one is not drawn, as on Android, which shows at most three.
  row.append(...buttons.slice(0, MOST_BUTTONS).map(drawButton))
  card.append(row)
  return close
})
