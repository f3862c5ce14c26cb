import {useQueryClient} from '@tanstack/react-query'
import {NEVER_CACHED} from '@vandro/ke-common/loading/queryCache'
import type {OrderOfferEditModalSourceEnum} from '@vandro/network/schema.generated'
import type {OfferModalParams} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useEffect, useRef, useState} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {useUnfinished} from '~/entities/unfinished'
import {MicroBottomSheetAsModal, type MicroBottomSheetRef} from '~/shared/ui/uikit'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {type OfferDraft, valuesOf, valuesTextOf} from './formValues'
import {OfferModalForm} from './OfferModalForm'
import {OfferModalView} from './OfferModalView'
import {useOrderOfferEditModalQuery} from './offer.generated'
import {OFFER_READERS, type OfferDescription, offerSubject} from './offerRecords'
import {SheetPlaceholder} from './SheetPlaceholder'

interface Props extends OfferModalParams {
  visible: boolean
  /** The sheet has closed. */
  onClose(): void
}

/** The conditions that the specialist offers for one order: the summary of those that were sent, or their form. */
export function OfferModal({visible, ...props}: Props) {
  return visible ? <OfferSheet key={`${props.orderId} ${props.source}`} {...props} /> : null
}

function OfferSheet({orderId, source = '', onClose}: Omit<Props, 'visible'>) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  const prepId = useAtomValue(profileIdAtom) ?? ''
  const cache = useQueryClient()
  const [description, setDescription] = useState<OfferDescription>()
  const [isEdited, setEdited] = useState(false)
  const [closing, setClosing] = useState<{afterClosing?(): void}>()
  const draft = useRef<OfferDraft>(undefined)
  useUnfinished<OfferDraft>(offerSubject(orderId), {
    read: () => draft.current,
    restore(kept) {
      draft.current = kept
    },
  })

  // The sources are the server's, which also writes the links that carry them.
  const variables = {orderId, prepId, source: source as OrderOfferEditModalSourceEnum}
  const {data, isError, isFetchedAfterMount} = useOrderOfferEditModalQuery(variables, {
    ...NEVER_CACHED,
    enabled: !closing,
  })
  const loaded = isFetchedAfterMount && !isError ? data?.orderOfferEditModal : undefined
  // A summary follows the news. A form stays as it opened, since a reload or its failure would take away what was typed;
  // but while nothing was, it makes way for the summary of an offer that has arrived meanwhile.
  const isArrived = loaded?.mode === 'VIEW' && !isEdited
  const isOpenToNews = !closing && (!description || description.mode === 'VIEW' || isArrived)
  if (loaded && loaded !== description && isOpenToNews) setDescription(loaded)

  useEffect(() => {
    if (!closing) return
    // The sheet's own query is off by now, so only what lies beneath loads.
    void cache.invalidateQueries(OFFER_READERS)
    sheet.current?.close()
  }, [closing, cache])

  const isSummary = description?.mode === 'VIEW'

  function onClosed() {
    if (description && !isSummary) draft.current = undefined
    // The answer to what was sent from it may have been lost.
    if (!closing) void cache.invalidateQueries(OFFER_READERS)
    OrderOffersAnalytics.OrderOfferFormClose({
      order_id: orderId,
      from_page: source.toLowerCase(),
      widget_name: isSummary ? 'offer_summary_modal' : 'offer_form_modal',
      order_offer_details: valuesTextOf(valuesOf(description)),
      order_offer_id: description?.offer?.id ?? '',
    })
    onClose()
    closing?.afterClosing?.()
  }

  const Content = isSummary ? OfferModalView : OfferModalForm
  return (
    <MicroBottomSheetAsModal ref={sheet} isVisible type="fullHeight" testID="offer_sheet" onClosed={onClosed}>
      {description ? (
        <Content
          {...variables}
          orderOfferEditForm={description}
          draft={draft}
          onEdit={() => setEdited(true)}
          onClose={afterClosing => setClosing({afterClosing})}
        />
      ) : (
        <SheetPlaceholder isLoading={!isFetchedAfterMount} />
      )}
    </MicroBottomSheetAsModal>
  )
}
