import isPlainObject from 'lodash/isPlainObject'

const IDS_AND_KINDS = /(Id|Ids|Type)$|^(_id|\$key|type|code|relValue|rtpEvent)$/
const TECHNICAL =
  /^(first|last|fromUnread|index|isWriting|includeSupportFields|timeZoneOffset|componentStack)$/
const RECORDS = /^(variables|pageParam|action|actions|validationErrors|errors)$/

const isLogged = (name: string) => [IDS_AND_KINDS, TECHNICAL, RECORDS].some(names => names.test(name))

/** What a log may learn of an event's details. Any field not named above may hold people's words, names or phones. */
export function loggable(details: unknown): unknown {
  if (Array.isArray(details)) return details.map(loggable)
  if (!isPlainObject(details)) return details
  return Object.fromEntries(
    Object.entries(details as object)
      .filter(([name]) => isLogged(name))
      .map(([name, value]) => [name, loggable(value)]),
  )
}
