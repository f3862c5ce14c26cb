import {openSystemWindow} from '../phone/systemWindow'
import type {ActionSheet, ActionSheetProvider as Provider} from './contract'

const CARD_STYLE = `margin: auto 8px 8px; flex: 1; overflow: hidden; border-radius: 12px; background: #fff;`
const OPTION_STYLE = `display: block; width: 100%; min-height: 56px; border: 0; border-top: 1px solid #e5e5ea;
  background: none; cursor: pointer; font: inherit;`

/** The sheet is drawn into the page, not into the app. */
export const ActionSheetProvider: Provider = ({children}) => children

export const actionSheet: ActionSheet = {
  show({options, cancelIndex, destructiveIndex}, onChoose) {
    const card = document.createElement('div')
    card.style.cssText = CARD_STYLE
    card.setAttribute('role', 'menu')

    const close = openSystemWindow(card, () => onChoose(cancelIndex))
    options.forEach((text, index) => {
      const option = document.createElement('button')
      option.style.cssText = `${OPTION_STYLE} color: ${index === destructiveIndex ? '#d70015' : '#0a5fd6'};`
      option.setAttribute('role', 'menuitem')
      option.textContent = text
      option.addEventListener('click', () => {
        close()
        onChoose(index)
      })
      card.append(option)
    })
  },
}
