/*
 * Offers the shared retriever and, as `sms`, the function that feeds it a code.
 */
import type {Phone} from '../phone/contract'
import {receiveSms} from './recordingRetriever'

export {smsRetriever} from './recordingRetriever'

export const smsRetrieverHand: Pick<Phone, 'sms'> = {sms: receiveSms}
