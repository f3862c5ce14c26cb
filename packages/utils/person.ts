import {upperFirst} from './letterCase'

/** Keeps letters of any script, spaces, hyphens and apostrophes. The end isn't trimmed: the name is being typed. */
export const normalizeStringOnlyLettersAndDelimiters = (text: string) =>
  text.replace(/^[ ’-]+|[^\p{L} ’-]/gu, '')

/** For a person's name, in Russian "ФИО". One that is typed behind a blank or a digit keeps its small letter. */
export const NormalizeFIO = (text: string) => normalizeStringOnlyLettersAndDelimiters(upperFirst(text))

/** Of a form's fields only "name" is cleaned. */
export const normalizeElementValue = <T>(value: T, elementName: string): T | string =>
  elementName === 'name' && typeof value === 'string' ? NormalizeFIO(value) : value

export const isFemale = (gender?: string | null) => gender === 'f' || gender === 'female'
