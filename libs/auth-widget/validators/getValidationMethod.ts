export type FieldValue = string | null | undefined

export interface ValidationOptions<Code extends string = string> {
  /** Without it an empty value passes. */
  required?: boolean
  /** Texts in place of the validator's own. */
  messages?: Partial<Record<Code, string>>
}

export interface Validator<Code extends string> {
  messages: Record<Code, string>
  validate(value: FieldValue, options?: ValidationOptions<Code>): Code | null
}

export interface ValidationError {
  code: string
  name: string
  message: string
}

export const isEmpty = (value: FieldValue): value is '' | null | undefined => !value?.trim()

export const getValidationMethod =
  <Code extends string>(validator: Validator<Code>) =>
  (value: FieldValue, options?: ValidationOptions<Code>): ValidationError | null => {
    const code = validator.validate(value, options)
    if (code === null) return null
    return {code, name: code, message: options?.messages?.[code] ?? validator.messages[code]}
  }
