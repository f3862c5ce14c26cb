import {alert} from '../alert/index.web'
import {clipboard} from '../clipboard'
import {answerAsTold} from '../recorder'
import type {Share, ShareResult} from './contract'

export const share: Share = {
  async open(content) {
    const result = await answerAsTold<ShareResult>('share', 'open', [content], {action: 'sharedAction'})
    // Of all the targets that a phone offers, a page has one.
    const copy = {text: 'Скопировать', onPress: () => void clipboard.setText(content.message)}
    alert.show({title: content.title, message: content.message, buttons: [copy], cancelable: true})
    return result
  },
}
