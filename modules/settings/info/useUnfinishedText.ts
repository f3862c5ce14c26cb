import {useRef} from 'react'
import type {ProfileItemRecord} from '~/entities/ke-profile-entity'
import {useUnfinished} from '~/entities/unfinished'
import {alert} from '~/platform/alert'
import {showToast} from '~/shared/ui/uikit'

interface Draft {
  text?: string
  /** What the profile said when it was written. */
  shown?: string
}

interface Editor {
  text?: string
  /** What the editor began with. */
  start?: string
  goOnWith(text: string): void
}

export const subjectOf = ({code}: ProfileItemRecord) => `profile text ${code}`

/** Brings back what was typed when something else than the specialist has closed the editor. */
export function useUnfinishedText(item: ProfileItemRecord, {text, start, goOnWith}: Editor) {
  const offered = useRef<Draft>(undefined)

  useUnfinished<Draft>(subjectOf(item), {
    read: () => offered.current ?? (text === start ? undefined : {text, shown: item.text ?? ''}),
    restore(draft) {
      const {text: typed = '', shown} = draft
      // It has been saved since.
      if (typed === (item.text ?? '')) return
      if (shown === (item.text ?? '')) {
        goOnWith(typed)
        return showToast('Вернули несохранённый текст')
      }
      // The text of the site may be the better one.
      offered.current = draft
      const answer = (act?: () => void) => () => {
        offered.current = undefined
        act?.()
      }
      alert.show({
        title: 'Вернуть несохранённый текст?',
        message: 'Вы не успели его сохранить, а в анкете с тех пор появился другой.',
        buttons: [
          {text: 'Оставить новый', style: 'cancel', onPress: answer()},
          {text: 'Вернуть', onPress: answer(() => goOnWith(typed))},
        ],
        cancelable: false,
      })
    },
  })
}
