import {useQueryClient} from '@tanstack/react-query'
import {getPinfType, type Pinf, type PinfDraft} from './fieldKinds'
import {
  useSetPrepMultiSelectPinfSettingMutation,
  useSetPrepSelectOptionPinfSettingMutation,
  useSetPrepTextPinfSettingsMutation,
} from './questionnaire.generated'

/** The option "none" needs no comment. */
const NO_OPTION_ID = -1

interface Options extends PinfDraft {
  pinf?: Pinf
  setCommentError(text: string): void
  /** Called after every answer, with what was sent. */
  onSubmitExtra?(success: boolean, value: string | string[], comment?: string): void
}

export function usePinfSubmit(options: Options) {
  const {pinf, selectedValueId, comment, textValue, multiSelectedValues} = options
  const cache = useQueryClient()
  const select = useSetPrepSelectOptionPinfSettingMutation()
  const text = useSetPrepTextPinfSettingsMutation()
  const multiSelect = useSetPrepMultiSelectPinfSettingMutation()

  function finish(result: {success: boolean} | null | undefined, value: string | string[], comment?: string) {
    const success = result?.success === true
    options.onSubmitExtra?.(success, value, comment)
    // Each opening loads its field anew. One that is open by now would lose what has been typed in it.
    if (success) void cache.invalidateQueries({queryKey: ['PrepAnketaPinfFieldByType'], refetchType: 'none'})
    return success
  }

  /** Tells whether the server has confirmed the save; rejects when the request fails. */
  async function submit() {
    if (!pinf) return false
    const {code} = pinf
    switch (getPinfType(pinf)) {
      case 'select': {
        const option = Number(selectedValueId)
        if (pinf.commentRequired && option !== NO_OPTION_ID && !comment) {
          options.setCommentError('Введите комментарий')
          return false
        }
        const answer = await select.mutateAsync({code, option, comment})
        return finish(answer?.setPrepPinfSelectOption, selectedValueId, comment)
      }
      case 'multiselect': {
        const answer = await multiSelect.mutateAsync({code, values: multiSelectedValues.map(Number)})
        return finish(answer?.setPrepMultiSelectPinfSetting, multiSelectedValues)
      }
      default: {
        // An emptied text isn't sent: the field's editor stays open.
        if (!textValue) return false
        const answer = await text.mutateAsync({settings: {code, comment: textValue}})
        return finish(answer?.setPrepTextPinfSettings, textValue)
      }
    }
  }

  return {submit, isSubmitting: select.isPending || text.isPending || multiSelect.isPending}
}
