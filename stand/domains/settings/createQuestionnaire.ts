import {type Answer, FIELDS, NO_OPTION_ID, SAMPLE_ANSWERS} from './fields'

/** What each specialist has filled in. */
export function createQuestionnaire() {
  const answers = structuredClone(SAMPLE_ANSWERS)

  function field(accountId: string, code: string) {
    const described = FIELDS[code]
    if (!described) throw new Error(`The questionnaire has no field "${code}"`)
    const {values = [], comment = ''} = answers[accountId]?.[code] ?? {}
    return {
      __typename: 'PrepAnketaPinfField',
      code,
      type: 'pinf',
      editEnabled: true,
      ...described,
      values,
      comment,
    }
  }

  return {
    field,

    /** The answer as one line; empty where there is none, or "none" was chosen. */
    text(accountId: string, code: string) {
      const {values, allowedValues} = field(accountId, code)
      if (allowedValues.length === 0) return values[0] ?? ''
      const chosen = allowedValues.filter(({id}) => id !== NO_OPTION_ID && values.includes(id))
      return chosen.map(({label}) => label).join(', ')
    },

    /** Tells whether the field takes that answer. */
    save(accountId: string, code: string, answer: Answer) {
      const offered = FIELDS[code]?.allowedValues.map(({id}) => id)
      if (!offered || (offered.length > 0 && answer.values.some(id => !offered.includes(id)))) return false
      answers[accountId] = {...answers[accountId], [code]: answer}
      return true
    },
  }
}
