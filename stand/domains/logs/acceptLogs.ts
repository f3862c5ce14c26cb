/*
 * Checks a posted batch by index name, size and JSON shape, in that order, and answers with an
 * empty object or a refusal; the records are not stored here.
 */
import type {PlainAnswer, PlainRequest} from '../../contract'

const INDEXES = ['ke-client-logs', 'ke-client-metrics']
const MAX_BYTES = 68 * 1024

/** Takes a batch of log records. They are read in the journal. */
export function acceptLogs({query, body}: Pick<PlainRequest, 'query' | 'body'>): PlainAnswer {
  if (!INDEXES.includes(query.get('indexName') ?? '')) return refused(400, 'Unknown index')
  // Measured in bytes and before parsing, so an oversized body is never parsed.
  if (body.length > MAX_BYTES) return refused(413, `More than ${MAX_BYTES} bytes`)
  if (!isList(body)) return refused(400, 'The body must be a JSON array of records')
  return {body: {}}
}

const refused = (status: number, body: string): PlainAnswer => ({status, body})

function isList(body: Buffer) {
  try {
    return Array.isArray(JSON.parse(String(body)))
  } catch {
    return false
  }
}
