import type {MouseEvent} from 'react'
import type {TextStyle, ViewProps} from 'react-native'
import type {TextField} from './contract'

/** The field would lose the focus before the tap ends, and with it what is shown only while it is focused. */
function onMouseDown(event: MouseEvent) {
  const isOnField = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement
  if (!isOnField) event.preventDefault()
}

const growingStyle = {fieldSizing: 'content'} as TextStyle

export const textField: TextField = {
  bareStyle: {outlineStyle: 'solid', outlineWidth: 0},
  clipStyle: {overflow: 'clip' as 'hidden'},
  keepsFocus: {onMouseDown} as ViewProps,
  keepsTap: {onClick: (event: MouseEvent) => event.stopPropagation()} as ViewProps,
  focus: field => field?.focus(),
  addsExtraHeight: false,
  growingStyle,
  // A browser scrolls the text through the padding, where half a line would show, or the one that is being typed.
  scrollingStyle: {...growingStyle, clipPath: 'content-box', scrollPaddingBlock: '1lh'} as TextStyle,
}
