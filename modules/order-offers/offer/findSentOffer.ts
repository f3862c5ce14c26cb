import type {OrderOfferEditModalSourceEnum} from '@vandro/network/schema.generated'
import {OFFER_MODAL_SOURCE_DEEPLINK_KEY} from '~/entities/deep-links'
import {valuesOf, valuesTextOf} from './formValues'
import {
  type OrderOfferEditModalQueryVariables,
  type SetOrderOfferMutation,
  useOrderOfferEditModalQuery,
} from './offer.generated'
import type {OfferDescription} from './offerRecords'

const SOURCE_IN_LINK = new RegExp(`\\b${OFFER_MODAL_SOURCE_DEEPLINK_KEY}=(\\w+)`)

function sourceOfForm({actions}: OfferDescription) {
  const link = actions?.find(({type}) => type === 'OPEN_EDIT_MODE')?.link
  const text = (link && 'deeplink' in link && link.deeplink) || ''
  return SOURCE_IN_LINK.exec(text)?.[1] as OrderOfferEditModalSourceEnum | undefined
}

const hasOffer = (form: OfferDescription | null | undefined, valuesText: string) =>
  !!form?.offer && valuesTextOf(valuesOf(form)) === valuesText

/**
 * Gives the answer to an offer that has arrived with these values. They are compared with its form: a summary words them
 * in its own way, but links to the form. Of an offer that is made once more as it was, nothing can tell.
 */
export async function findSentOffer(
  sheet: OrderOfferEditModalQueryVariables,
  valuesText: string,
  opened: OfferDescription,
): Promise<SetOrderOfferMutation | undefined> {
  if (hasOffer(opened, valuesText)) return undefined
  const load = async (source = sheet.source) =>
    (await useOrderOfferEditModalQuery.fetcher({...sheet, source})()).orderOfferEditModal
  const shown = await load()
  const source = shown && sourceOfForm(shown)
  const form = source ? await load(source) : shown
  return hasOffer(form, valuesText) ? {setOrderOffer: {success: true, offerId: form?.offer?.id}} : undefined
}
