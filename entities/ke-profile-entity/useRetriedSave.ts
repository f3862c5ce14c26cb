import {useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {isSessionEnding} from '@vandro/network/session/watchSession'
import {useId} from 'react'
import {showToast} from '~/shared/ui/uikit/components/Toast/toastApi'
import {SETTING_SAVING_ERROR_TEXT} from './profileCodes'

/** Tells of a failed save, unless a log-out or a refused session has ended it: the toast would lie over the login. */
export function showSavingError(error?: unknown) {
  if (isLoggedOutError(error) || isSessionEnding()) return
  showToast(SETTING_SAVING_ERROR_TEXT, {design: 'danger'})
}

/** How often each subject has been saved. */
const saveCounts = new Map<string, number>()

/**
 * `useWriteOnce` for what the specialist has entered. When `save` fails, the same can be sent again, also after its form
 * was closed: what was typed there would be lost without a word. Not so once the same `subject` has been saved anew, as
 * that would be undone.
 */
export function useRetriedSave<Args extends unknown[]>(
  save: (...args: Args) => Promise<unknown>,
  subject?: string,
) {
  const dispatch = useAppDispatch()
  const formId = useId()
  const [press, isSaving] = useWriteOnce(async (...args: Args): Promise<void> => {
    const isSameAccount = watchAccount()
    const key = subject ?? formId
    const count = (saveCounts.get(key) ?? 0) + 1
    saveCounts.set(key, count)
    try {
      await save(...args)
    } catch (error) {
      if (!isSameAccount()) return
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_PROFILE]}, 'Failed to save a change of the profile')
      if (saveCounts.get(key) !== count) return
      dispatch(
        showRetryAlert({
          title: 'Не удалось сохранить изменения',
          message: 'Попробовать ещё раз?',
          isLastChance: true,
          onPressRetry: () => isSameAccount() && press(...args),
        }),
      )
    }
  })
  return [press, isSaving] as const
}
