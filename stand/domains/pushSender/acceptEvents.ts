import type {PlainAnswer, PlainRequest} from '../../contract'
import {readForm} from '../../transports/http'

/** Takes a package of marks that pushes were delivered or read. */
export async function acceptEvents({
  body,
  headers,
}: Pick<PlainRequest, 'body' | 'headers'>): Promise<PlainAnswer> {
  try {
    const form = await readForm(body, headers['content-type'])
    const events: unknown = JSON.parse(String(form.get('packageData')))
    if (Array.isArray(events) && events.every(isEvent) && Number(form.get('packageSentTime')))
      return {body: {}}
  } catch {
    // Not a form, or no JSON in it: refused like any other package that can't be read.
  }
  return {status: 400, body: 'The package is not readable'}
}

function isEvent(event: unknown) {
  const {ts, hsh, type} = Object(event)
  return typeof ts === 'number' && typeof hsh === 'string' && (type === 'read' || type === 'delivered')
}
