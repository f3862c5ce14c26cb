/** The unit of price that means "for the service as a whole". */
export const DEFAULT_EDIZM = 'усл.'

interface PriceUnits {
  edizms?: readonly {id: number; name: string; selected?: boolean}[]
  /** The one fixed unit; as a text it has no id. */
  edizm?: {id: number} | string
}

/** The unit that the bid form starts with. */
export function getDefaultEdizmId(priceElement?: PriceUnits | null): number | undefined {
  const {edizms, edizm} = priceElement ?? {}
  if (!edizms) return typeof edizm === 'object' ? edizm?.id : undefined
  return (edizms.find(unit => unit.selected) ?? edizms.find(unit => unit.name === DEFAULT_EDIZM) ?? edizms[0])
    ?.id
}
