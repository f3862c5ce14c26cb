import {appState} from '../appState'
import type {Alert, AlertContent} from './contract'

/** Has at least one button. */
type Shown = AlertContent & Required<Pick<AlertContent, 'buttons'>>

/**
 * Shows one dialog after another, and none while another app is in front. Android has room for a single one: a second
 * would remove the first, whose question nobody could answer any more.
 */
export function alertsInTurn(open: (content: Shown, onClosedBySystem: () => void) => void): Alert {
  const waiting: Shown[] = []

  function showNext() {
    const [content] = waiting
    if (!content) return
    const close = () => {
      waiting.shift()
      showNext()
    }
    const buttons = content.buttons.map(button => ({
      ...button,
      onPress() {
        close()
        button.onPress?.()
      },
    }))
    // The system closes a dialog also with the screen beneath it, as when it is drawn anew. The question still stands.
    const onClosedBySystem = content.cancelable ? close : showNext
    appState.onceInFront(() => open({...content, buttons}, onClosedBySystem))
  }

  return {
    show({buttons = [], ...content}) {
      waiting.push({...content, buttons: buttons.length > 0 ? buttons : [{text: 'OK'}]})
      if (waiting.length === 1) showNext()
    },
  }
}
