import type {Anyone, Operation} from '../contract'
import type {Answer} from '../control/answering'
import {operationFor} from '../openToAll'
import {Refusal, type RefusalItem} from '../refusal'
import {readForm} from './http'

export interface MobileCall {
  method: string
  data: Record<string, unknown>
  files: Record<string, File>
}

/** One multipart form: "request" holds {meta: {method, …}, data}, the other parts are files. */
export async function readMobileCall(body: Buffer, contentType?: string): Promise<MobileCall> {
  const form = await readForm(body, contentType)
  const request = JSON.parse(String(form.get('request')))
  const files: Record<string, File> = {}
  for (const [name, value] of form) if (typeof value !== 'string') files[name] = value
  return {method: request.meta.method, data: request.data ?? {}, files}
}

/** The operation gets the files beside the data, each under the name of its part. A bare list stays one. */
export async function answerMobileCall(
  {method, data, files}: MobileCall,
  operation: Operation | undefined,
  caller: Anyone,
): Promise<Answer> {
  if (!operation) return refused({id: 404, title: `Unknown method ${method}`})
  const answer = operationFor(caller, operation)
  if (!answer) return {status: 401, errors: [{title: 'Unauthorized'}]}
  try {
    const result = await answer(Array.isArray(data) ? data : {...data, ...files})
    return {status: 200, data: result ?? {}, errors: []}
  } catch (error) {
    if (error instanceof Refusal) return refused(error.item, error.status)
    throw error
  }
}

const refused = (item: RefusalItem, status = 200): Answer => ({
  status,
  data: null,
  errors: [{id: 0, title: '', detail: '', type: 'err', compoundDetail: '', ...item}],
})
