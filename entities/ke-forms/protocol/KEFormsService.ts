import {logger} from '@vandro/ke-logger'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {parseSubmitFormRequest} from '../values/nodes'
import type {FormValues} from './formRecords'
import {getKEFormDocument, updateKEFormDocument} from './keForm.text.generated'

interface FormName {
  type: string
  refId?: string
}

const selectorOf = ({type, refId}: FormName) => ({
  type: type.toUpperCase(),
  refId: refId ? Number(refId) : undefined,
})

/** `get` and `submit` go with the session, and give null when it was refused. */
export const KEFormsService = {
  /** The empty step id asks for the first step. */
  get(payload: FormName & {stepId: string; fromPage?: string}) {
    if (!payload.type) logger.warn({msgData: {payload}}, 'Empty type passed to getKEForm')
    const variables = {selector: selectorOf(payload), stepId: payload.stepId, fromPage: payload.fromPage}
    return fetchGQL({query: getKEFormDocument, variables}, {}, {}, true)
  },

  submit({elements, ...payload}: FormName & {elements: FormValues}) {
    if (!payload.type) logger.warn({msgData: {payload}}, 'Empty type passed to updateKEForm')
    const variables = {selector: selectorOf(payload), nodes: parseSubmitFormRequest(elements)}
    return fetchGQL({query: updateKEFormDocument, variables}, {}, {}, true)
  },

  saveFile: apiV2RequestCreator('saveKEFormFile'),
}
