/*
 * Holds the edited work conditions of one order, sends them and reports to analytics. The loaded
 * items are read once into `fromServer`; `conditions` begins with the known values and takes each
 * edit through `change`. The difference between the two decides whether sending is allowed. A
 * successful save makes the sent values the new baseline, marks the order's card for reloading and
 * calls `onSent`.
 */
import {useQueryClient} from '@tanstack/react-query'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useIsMounted, useMount} from '@vandro/hooks'
import {REFUSED} from '@vandro/ke-common/saving/savesOf'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {showToast} from '~/shared/ui/uikit'
import {showFailure} from '../showFailure'
import {useKePrepOrderReportAgreedMutation, useZelkoStandardOrderWidgetQuery} from './conditions.generated'
import {
  canSend,
  describeConditions,
  findItem,
  readConditions,
  toVariables,
  type WidgetItem,
  type WorkConditions,
} from './workConditions'

const WIDGET = {screen_name: 'client_chat', widget_name: 'order_details'}

export interface EditWidget {
  title?: string | null
  subtitle?: string | null
  isRefill?: boolean | null
  itemsList?: {items?: readonly WidgetItem[] | null} | null
}

/** The conditions as they are being edited, from the loaded widget on. Without one they start from defaults. */
export function useModalData(orderId: string, widget: EditWidget | null | undefined, onSent: () => void) {
  const items = widget?.itemsList?.items ?? []
  // The initializer runs at the first render only, so a widget that changes later neither moves
  // the baseline nor overwrites edits.
  const [fromServer, setFromServer] = useState(() => readConditions(items))
  const subject = `conditions-${orderId}`
  // A value from `useSentValue` goes before the loaded one, both as the start of the form and as
  // what `canSend` compares with.
  const known = useSentValue<WorkConditions>(subject) ?? fromServer
  const [conditions, setConditions] = useState(known)
  const [priceComment, setPriceComment] = useState('')
  // Merges into the latest state, so two changes made in one go don't undo each other.
  const change = (changes: Partial<WorkConditions>) => setConditions(current => ({...current, ...changes}))

  const eventOf = (extra?: object) => ({
    ...WIDGET,
    widget_state_extra: JSON.stringify({...describeConditions(conditions), ...extra}),
  })
  useMount(() => CommonAnalytics.Shown(eventOf()))

  const prepId = useAtomValue(profileIdAtom)
  const cache = useQueryClient()
  const {mutateAsync} = useKePrepOrderReportAgreedMutation()
  const isMounted = useIsMounted()
  const [send, isMutateLoading] = useRetriedSave(async (sent: WorkConditions) => {
    CommonAnalytics.Interacted({...eventOf({price_change_reason: priceComment}), interaction_type: 'confirm'})
    // Without a widget `isChange` is left undefined; a widget whose flag is null counts as false.
    const data = await mutateAsync({
      prepId,
      orderId,
      ...toVariables(sent),
      isChange: widget ? (widget.isRefill ?? false) : undefined,
      priceChangeComment: priceComment,
    })
    const answer = data?.orderReportAgreed
    // No answer at all is thrown as an error, apart from a refusal, which comes as an answer
    // without success.
    if (!answer) throw new Error('The answer to the work conditions is empty')
    if (answer.success) {
      // Nothing is left to send while the sheet slides away.
      setFromServer(sent)
      showToast('Клиент получил условия работы', {design: 'update'})
      // The order's card may lie under this sheet, with the old conditions.
      void cache.invalidateQueries({
        queryKey: useZelkoStandardOrderWidgetQuery.getKey({id: orderId, isEditMode: false}),
      })
      onSent()
      return
    }
    if (answer.message) showFailure(answer.message)
    // A refusal gives `REFUSED` only when the sheet is already gone; while it is mounted the edits
    // stay on screen and the result is undefined.
    return isMounted() ? undefined : REFUSED
  }, subject)

  return {
    ...conditions,
    change,
    title: widget?.title ?? '',
    description: widget?.subtitle ?? '',
    dateLabel: findItem(items, 'START_DATE')?.label ?? undefined,
    timeLabel: findItem(items, 'START_TIME')?.label ?? undefined,
    initialPrice: fromServer.price,
    priceComment,
    reportPriceChange: () => CommonAnalytics.Interacted({...eventOf(), interaction_type: 'price_change'}),
    // The price and its reason are only stored here; they leave with the next `onSubmitForm`.
    onSubmitPrice(price: number, comment: string) {
      change({price})
      setPriceComment(comment)
    },
    isSubmitAvailable: canSend(conditions, known),
    onSubmitForm: () => send(conditions),
    isMutateLoading,
  }
}
