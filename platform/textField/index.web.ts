import type {MouseEvent} from 'react'
import type {ViewProps} from 'react-native'
import type {TextField} from './contract'

/** The field would lose the focus before the tap ends, and with it what is shown only while it is focused. */
function onMouseDown(event: MouseEvent) {
  const isOnField = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement
  if (!isOnField) event.preventDefault()
}

export const textField: TextField = {
  bareStyle: {outlineStyle: 'solid', outlineWidth: 0},
  clipStyle: {overflow: 'clip' as 'hidden'},
  keepsFocus: {onMouseDown} as ViewProps,
  keepsTap: {onClick: (event: MouseEvent) => event.stopPropagation()} as ViewProps,
  focus: field => field?.focus(),
  addsExtraHeight: false,
  fitToText(field) {
    if (!(field instanceof HTMLElement)) return
    // The height of the text can only be read in a box that is too low for it. The content-size event
    // reads it in the box as it is, so it never reports that a text has become shorter.
    field.style.height = '0'
    field.style.height = `${field.scrollHeight}px`
    // In a full field a browser scrolls the text through the padding, where half a line would show.
    const {paddingTop, paddingBottom} = getComputedStyle(field)
    const isFull = field.scrollHeight > field.clientHeight
    field.style.clipPath = isFull ? `inset(${paddingTop} 0 ${paddingBottom})` : ''
  },
}
