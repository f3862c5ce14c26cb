import type {Journal, JournalEntry} from './journal'
import type {Rule, Rules} from './rules'

export interface Answer {
  status: number
  data?: unknown
  errors?: unknown[]
  headers?: Record<string, string>
}

/** Does the work of a request as the rules of the moment say. Gives null where the connection is to break. */
export type AnswerRequest = (
  request: Omit<JournalEntry, 'time'>,
  work: () => Promise<Answer>,
) => Promise<Answer | null>

export function createAnswering(journal: Journal, rules: Rules): AnswerRequest {
  return async (request, work) => {
    const entry = journal.add(request)
    const rule = rules.take(entry)
    const answer = rule?.drop === 'before' ? null : (replacement(rule) ?? (await work()))
    await rules.wait(rule)
    const sent = rule?.drop ? null : answer
    entry.status = sent?.status ?? 0
    return sent
  }
}

function replacement(rule: Rule | undefined): Answer | null {
  if (!rule || (rule.status === undefined && !rule.errors && rule.data === undefined)) return null
  return {status: rule.status ?? 200, data: rule.data ?? null, errors: rule.errors}
}
