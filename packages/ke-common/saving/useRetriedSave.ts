import {useWriteOnce} from '@vandro/hooks'
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getMessageFromError} from '@vandro/network/mobileApi/apiErrors'
import {useId} from 'react'
import {useAppDispatch} from '../store/hooks'
import {showRetryAlert} from '../store/showRetryAlert'
import {savesOf} from './savesOf'

interface Options {
  /** Loads again what shows the subject, see `savesOf`. */
  reload?(isSaved: boolean): unknown
  /** Without one the alert has a title that fits every save. */
  titleOf?(error: unknown): string | undefined
}

/**
 * `useWriteOnce` for what the specialist has typed or chosen. The saves of one `subject` keep their order, and a form
 * that opens during one can begin with its first argument, see `useSentValue`. When `save` fails, the same can be sent
 * again, also after its form was closed: what was typed there would be lost without a word. Not so once the subject has
 * been saved anew, as that would be undone. What is only being added has no subject yet: of two new addresses neither
 * undoes the other.
 */
export function useRetriedSave<Args extends unknown[]>(
  save: (...args: Args) => Promise<unknown>,
  subject: string | undefined,
  {reload, titleOf}: Options = {},
) {
  const dispatch = useAppDispatch()
  const formId = useId()
  const [press, isSaving] = useWriteOnce(async (...args: Args): Promise<void> => {
    const attempt = savesOf(subject ?? formId).add(() => save(...args), {value: args[0], reload})
    try {
      await attempt
    } catch (error) {
      chooseErrorLogLevel({error, subject}, 'Failed to save a change')
      if (!attempt.isCurrent()) return
      dispatch(
        showRetryAlert({
          error,
          title: titleOf?.(error) || 'Не удалось сохранить изменения',
          message: getMessageFromError(error) ?? 'Попробовать ещё раз?',
          isLastChance: true,
          onPressRetry: () => attempt.isCurrent() && press(...args),
        }),
      )
    }
  })
  return [press, isSaving] as const
}
