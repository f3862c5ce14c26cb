/*
 * Checks the name form and gives either a registration or one error for each missing field.
 */
import type {AuthStrategyImplementerInfoInput, InputMaybe} from '@vandro/network/schema.generated'
import type {Outcome} from './login'

/** Not everybody has a patronymic. */
const REQUIRED = {
  PHYSICAL: ['lastname', 'name'],
  ORGANIZATION: ['shortname', 'lastname', 'name'],
} as const

export function register(person: InputMaybe<AuthStrategyImplementerInfoInput> = null): Outcome {
  // Blank text counts as missing. Without a person the fields of PHYSICAL apply and both are
  // reported, so the list is empty only for a real person.
  const missing = REQUIRED[person?.implementerType ?? 'PHYSICAL'].filter(field => !person?.[field]?.trim())
  if (person && missing.length === 0) return {kind: 'registered', person}
  return {
    kind: 'retry',
    errors: missing.map(param => ({code: 'EMPTY_FIELD', message: 'Введите данные', param})),
  }
}
