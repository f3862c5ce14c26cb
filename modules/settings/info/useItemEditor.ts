import {REFUSED} from '@vandro/ke-common/saving/savesOf'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useGoBackIfCurrent, useIsRouteOpen} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useRef, useState} from 'react'
import type {ScrollView} from 'react-native'
import {
  changeShownItem,
  type ProfileItemRecord,
  profileIdAtom,
  reloadProfileItems,
  useSaveProfileItem,
} from '~/entities/ke-profile-entity'
import {unfinished} from '~/entities/unfinished'
import {alert} from '~/platform/alert'
import {keyboard} from '~/platform/keyboard'
import {showToast} from '~/shared/ui/uikit'
import {subjectOf} from './useUnfinishedText'

/** The moderator has rejected the value. It may be sent again as it is. */
const MODER_STATUS_REJECTED = 60

/** What the last editor of the item has sent, if the item may not tell of it yet. */
export const useSentText = (item: ProfileItemRecord) => useSentValue<string>(item.code)

interface Options {
  item: ProfileItemRecord
  /** The server has refused the value, and says why. */
  onRefused(reason: string): void
  onSuccess?(): void
  /** How the rows show what was saved, where that isn't the text itself. */
  toShown?(saved: string): Partial<ProfileItemRecord>
}

export type ItemEditor = ReturnType<typeof useItemEditor>

/** What the editors of a profile item share: the save bar's state, the save and what follows it. */
export function useItemEditor({item, onRefused, onSuccess, toShown = text => ({text})}: Options) {
  const goBack = useGoBackIfCurrent()
  const isOpen = useIsRouteOpen()
  const profileId = useAtomValue(profileIdAtom)
  const {saveProfileItemMutation} = useSaveProfileItem()
  const scroll = useRef<ScrollView>(null)
  const hasUnsavedText = useSentText(item) !== undefined
  const [hasSaveBar, setHasSaveBar] = useState(
    hasUnsavedText || item.status?.moderStatus === MODER_STATUS_REJECTED,
  )

  const [send, isSaving] = useRetriedSave(
    async (text?: string) => {
      const answer = await saveProfileItemMutation.mutateAsync({p_id: profileId, id: item.code, text})
      if (answer?.error) {
        if (isOpen()) return onRefused(answer.error)
        showToast(answer.error, {design: 'danger'})
        return REFUSED
      }

      // Something else may have closed the editor meanwhile, and kept the text.
      void unfinished(subjectOf(item)).forget()
      // What the moderators said was about the former value.
      changeShownItem(item.code, {...toShown(text ?? ''), status: undefined})
      goBack()
      onSuccess?.()
      if (item.successTitle) {
        const buttons = [{text: 'Закрыть', style: 'cancel' as const}]
        alert.show({title: item.successTitle, message: item.successMessage, buttons})
      }
    },
    // The passport's check changes the name under the same subject.
    item.code,
    {reload: reloadProfileItems},
  )

  function save(text?: string) {
    keyboard.dismiss()
    send(text)
  }

  function scrollToEnd(delayMs: number) {
    setTimeout(() => scroll.current?.scrollToEnd(), delayMs)
  }

  function onEdited() {
    setHasSaveBar(true)
    scrollToEnd(0)
  }

  return {item, hasProfile: !!profileId, scroll, scrollToEnd, hasSaveBar, onEdited, save, isSaving}
}
