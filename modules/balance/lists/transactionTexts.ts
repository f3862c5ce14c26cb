type Text = string | null | undefined

const ANALYTICS_CODES = new Map([
  ['Корректировка цены', 'correction'],
  ['Отклик', 'response'],
  ['LG', 'response'],
  ['Возврат', 'refund'],
  ['Пополнение', 'replenish'],
  ['REFILL', 'replenish'],
  // The reports know it with one "m".
  ['Комиссия', 'comission'],
  ['TML', 'comission'],
  ['ALL', 'all'],
])

/** The name of an operation's type, or of a group, in analytics. */
export const getFormattedTransactionCode = (value: Text) => ANALYTICS_CODES.get(value ?? '') ?? value ?? ''

/** The title of an operation's row. A type that stands alone keeps the blank after it. */
export function getTitle(type: Text, subject: Text) {
  if (!type) return subject ?? ''
  return subject ? `${type} • ${subject}` : `${type} `
}
