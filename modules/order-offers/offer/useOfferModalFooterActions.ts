/*
 * Turns presses on the server's buttons into reports, navigation and, for `CHANGE_DETAILS`, a
 * save. That press passes the form's validation and goes to `send`, which adds the save under the
 * order's subject and sorts the outcome into success, refusal or failure. A ref remembers success
 * so that later presses send nothing, while after a refusal or a failure the button works again.
 * Actions that leave the sheet close it through `onClose` and follow their link afterwards.
 */
import {useIsMounted, useWriteOnce} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {reloadShown} from '@vandro/ke-common/loading/queryCache'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {sendOnce} from '@vandro/ke-common/saving/sendOnce'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import {isClientChat, NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {tryOpenLink} from '@vandro/utils-rn'
import {useRef} from 'react'
import {keyboard} from '~/platform/keyboard'
import {showToast} from '~/shared/ui/uikit'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {findSentOffer} from './findSentOffer'
import {type FormValues, prepareFormForBackend, rawValuesTextOf, valuesTextOf} from './formValues'
import {useSetOrderOfferMutation} from './offer.generated'
import {
  OFFER_READERS,
  type OfferAction,
  type OfferAnswer,
  type OfferContentProps,
  offerSubject,
} from './offerRecords'

/** The link opens the sheet again, so this one must have gone by then. */
const EDIT_LINK_DELAY_MS = 1000

const REQUEST_FAILED = `Что-то пошло не${NBSP}так. Попробуйте${NBSP}ещё${NBSP}раз`

interface Options extends OfferContentProps {
  onShowInfoModal(): void
  /** The summary has none, and so sends nothing. */
  form?: {
    values: FormValues
    /** Shows what is wrong. */
    validate(): boolean
    onSuccess(answer: OfferAnswer): void
  }
}

/** What the server's buttons do. */
export function useOfferModalFooterActions(options: Options) {
  const {orderOfferEditForm, orderId, prepId, source, onClose, onShowInfoModal, form} = options
  // A first offer has no id yet and is reported with an empty one.
  const offer = {order_id: orderId, order_offer_id: orderOfferEditForm.offer?.id ?? ''}
  const from_page = source.toLowerCase()
  const {mutateAsync} = useSetOrderOfferMutation()
  const isMounted = useIsMounted()
  // The answer's button lies over the one that sends, and a second tap there must not send the offer again.
  const isSent = useRef(false)

  // The values come in as an argument, so the report, the key and the request of one run agree
  // even if the form changes meanwhile.
  const [send, isSending] = useWriteOnce(async (values: FormValues) => {
    const order_offer_details = valuesTextOf(values)
    function fail(error_type: string, error_message: string, toast: string) {
      reportOfferError(options, {error_type, error_message, order_offer_details})
      showToast(toast, {design: 'danger'})
    }

    OrderOffersAnalytics.OrderOfferFormSubmitClick({order_id: orderId, from_page, order_offer_details})
    const subject = offerSubject(orderId)
    // The key holds the values, as in `offer-501 {"PRICE":"500"}`, so another price counts as
    // another send. The last function looks for an offer that arrived although its answer was
    // lost. It gets the form as opened, so that an equal offer from before is not taken for the
    // new one.
    const sendOffer = () =>
      sendOnce(
        `${subject} ${order_offer_details}`,
        () => mutateAsync({orderId, prepId, details: prepareFormForBackend(values)}),
        () => findSentOffer({orderId, prepId, source}, order_offer_details, orderOfferEditForm),
      )
    try {
      const saving = savesOf(subject).add(sendOffer, {
        value: values,
        // The sheet was closed before the answer came, and what lies beneath has loaded the offer from before.
        reload: () => (isMounted() ? undefined : reloadShown(OFFER_READERS)),
      })
      const answer = (await saving)?.setOrderOffer
      const message = answer?.mainMessage
      // A refusal is an ordinary answer and not an exception. Leaving here keeps `isSent` false,
      // so a corrected offer can go out. With `||` an empty message also falls back to the fixed
      // texts.
      if (!answer?.success)
        return fail('ServerResponseError', message || 'Ошибка в ответе запроса', message || 'Ошибка запроса')
      isSent.current = true
      OrderOffersAnalytics.OrderOfferSent({
        order_offer_id: answer.offerId ?? '',
        order_offer_details,
        order_id: orderId,
      })
      form?.onSuccess(answer)
    } catch (error) {
      // The end of the session is not a failure of the offer, so it gets neither a toast nor an
      // error report.
      if (isEndOfSession(error)) return
      const {name, message} = error instanceof Error ? error : {name: '', message: ''}
      fail(name || 'NetworkError', message || 'Ошибка во время запроса', REQUEST_FAILED)
    } finally {
      // Runs after success, refusal and failure alike, including the early returns above.
      keyboard.dismiss()
    }
  })

  function handleFooterAction({type, link}: Pick<OfferAction, 'type' | 'link'>) {
    // The wider type lets both fields be read, whichever of them the link has.
    const {url, deeplink}: {url?: string | null; deeplink?: string | null} = link ?? {}
    const click = {...offer, from_page, widget_name: 'offer_modal'}
    switch (type) {
      case 'OPEN_INFO_MODAL':
        // From the summary, which has no form, the details are undefined. A form gives them with
        // its picked days as instants.
        OrderOffersAnalytics.OrderOfferFormToInfoClick({
          ...offer,
          from_page,
          order_offer_details: form && rawValuesTextOf(form.values),
        })
        return onShowInfoModal()
      case 'CHANGE_DETAILS':
        // `validate()` comes last because it has effects of its own: it marks fields, shows toasts
        // and reports errors. None of that should happen once the offer is sent.
        if (!isSent.current && orderId && prepId && form?.validate()) send(form.values)
        return
      case 'GO_TO_CHAT':
        OrderOffersAnalytics.OrderOfferGoToChatClick(click)
        // The deeplink wins over the url, and with neither the order's chat is opened. All of it
        // waits until the sheet has slid away.
        return onClose(() => (deeplink || url ? tryOpenLink(deeplink || url) : void openClientChat(orderId)))
      case 'OPEN_EDIT_MODE': {
        OrderOffersAnalytics.OrderOfferOpenEditModeClick(click)
        // Taken at the press and asked again when the timer fires, so the link is not opened if
        // the account has changed in that second. The timer is not tied to the component, which
        // may be gone by then.
        const account = watchAccount()
        setTimeout(() => account.isCurrent() && tryOpenLink(deeplink), EDIT_LINK_DELAY_MS)
        return onClose()
      }
      case 'CANCEL':
        return onClose()
    }
  }

  return {handleFooterAction, loadingKey: isSending ? 'CHANGE_DETAILS' : undefined}
}

/**
 * Also used by `useOfferForm` for empty required fields, so errors found before sending and after
 * it are reported in one shape.
 */
export function reportOfferError(
  {orderOfferEditForm, orderId, source}: OfferContentProps,
  error: {error_type: string; error_message: string; order_offer_details: string},
) {
  OrderOffersAnalytics.OrderOfferError({
    screen_name: source.toLowerCase(),
    ...error,
    order_id: orderId,
    order_offer_id: orderOfferEditForm.offer?.id ?? '',
    widget_name: 'offer_form_modal',
  })
}

async function openClientChat(orderId: string) {
  const route = await rkeNavigation.getCurrentRoute()
  const params: {orderId?: string | number} = route?.params ?? {}
  // Nothing happens if this order's chat is already the current screen. The route may hold the id
  // as a number, hence `String`: 501 has to equal '501'.
  if (!isClientChat(route?.name) || String(params.orderId) !== orderId)
    rkeNavigation.goTo(NAVIGATION.Chat, {orderId})
}
