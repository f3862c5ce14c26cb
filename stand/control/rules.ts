import {isDeepStrictEqual} from 'node:util'
import type {JournalEntry, Kind} from './journal'

/** Changes the next answers of one operation. */
export interface Rule {
  name: string
  kind?: Kind
  /** Only requests whose data holds these values. */
  match?: Record<string, unknown>
  /** How many answers it changes; all of them when absent. */
  times?: number
  /** Milliseconds before the answer goes out. */
  delay?: number
  /** Keeps the answer back until the stand is told to release it. */
  hold?: boolean
  /** Refuses without doing the work. */
  status?: number
  errors?: unknown[]
  /** Answers this without doing the work. */
  data?: unknown
  /** Breaks the connection: "before" the work is done, or "after" it, so that only the answer is lost. */
  drop?: 'before' | 'after'
}

export function createRules() {
  let rules: Rule[] = []
  let held: (() => void)[] = []

  return {
    add: (rule: Rule) => {
      rules.push({...rule})
    },

    clear: () => {
      rules = []
    },

    release: () => {
      for (const letGo of held) letGo()
      held = []
    },

    /** The rule for this request, if there is one; it counts as used. */
    take(request: JournalEntry): Rule | undefined {
      const rule = rules.find(candidate => fits(candidate, request))
      if (rule?.times !== undefined) {
        rule.times -= 1
        if (rule.times <= 0) rules = rules.filter(other => other !== rule)
      }
      return rule
    },

    async wait(rule: Rule | undefined) {
      if (rule?.delay) await new Promise(resolve => setTimeout(resolve, rule.delay))
      if (rule?.hold) await new Promise<void>(resolve => held.push(resolve))
    },
  }
}

export type Rules = ReturnType<typeof createRules>

function fits(rule: Rule, request: JournalEntry) {
  if (rule.name !== request.name || (rule.kind && rule.kind !== request.kind)) return false
  const data = (request.data ?? {}) as Record<string, unknown>
  return Object.entries(rule.match ?? {}).every(([key, value]) => isDeepStrictEqual(data[key], value))
}
