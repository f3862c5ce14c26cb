/**
 * Dialogs that belong to the phone and not to the app, drawn into the page: over everything, taking every touch
 * and, as on Android, the back button.
 */
const openWindows: {layer: HTMLElement; cancel: () => void}[] = []

const LAYER_STYLE = `position: fixed; inset: 0; z-index: 2147483647; display: flex; overflow: auto;
  background: rgba(0, 0, 0, 0.5); font: 16px/1.4 Roboto, system-ui, sans-serif; color: #1d1d1f;`

/**
 * Shows the card and returns what closes it. A touch beside the card or the back button closes it too and calls
 * `onCancel`; without `onCancel` they do nothing.
 */
export function openSystemWindow(card: HTMLElement, onCancel?: () => void): () => void {
  const layer = document.createElement('div')
  layer.style.cssText = LAYER_STYLE
  layer.append(card)

  const close = () => {
    layer.remove()
    const index = openWindows.findIndex(window => window.layer === layer)
    if (index !== -1) openWindows.splice(index, 1)
  }
  const cancel = () => {
    if (!onCancel) return
    close()
    onCancel()
  }

  // The text field under a phone's dialog doesn't lose its focus.
  layer.addEventListener('mousedown', event => event.preventDefault())
  layer.addEventListener('click', event => {
    if (event.target === layer) cancel()
  })
  document.body.append(layer)
  openWindows.push({layer, cancel})
  return close
}

/** Whether a system window was there to take the press. */
export function systemWindowTakesBack(): boolean {
  const top = openWindows.at(-1)
  top?.cancel()
  return top !== undefined
}
