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

/**
 * Gives the answer to an offer that has arrived with these values. They are compared with its form: a summary words them
 * in its own way, but links to the form.
 */
export async function findSentOffer(
  sheet: OrderOfferEditModalQueryVariables,
  valuesText: string,
): Promise<SetOrderOfferMutation | undefined> {
  const load = async (source = sheet.source) =>
    (await useOrderOfferEditModalQuery.fetcher({...sheet, source})()).orderOfferEditModal
  const shown = await load()
  const source = shown && sourceOfForm(shown)
  const form = source ? await load(source) : shown
  const isThere = form?.offer && valuesTextOf(valuesOf(form)) === valuesText
  return isThere ? {setOrderOffer: {success: true, offerId: form.offer?.id}} : undefined
}
