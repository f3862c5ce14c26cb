/*
 * Keeps, for each account, the chosen services with their prices, the refused ones, and the
 * specialties still to be looked through. The specialist's tree itself isn't stored: `treeOf`
 * works it out on each call by laying the account's choice over the shared catalogue, and the
 * lists are read off that tree. `save` and `addSpecialties` change only the choice, so the next
 * reading shows the result.
 */
import type {Project, SaveRequest, ServicePrice, SpecialtyNode} from '~/entities/specialties/records'
import {countAutoselected, flattenNodes} from '~/entities/specialties/tree'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {ALL_NODES, CATALOGUE} from './catalogue'

interface Choice {
  /** What the specialist has chosen, by id. */
  prices: Map<string, ServicePrice>
  /** These are never added by the marketplace. */
  refused: Set<string>
  /** Specialties whose added services the specialist hasn't looked through. */
  unconfigured: Set<string>
  hiddenNotices: Set<string>
  /** Services are added on the site, not in the app. */
  disableNativeEditor: boolean
}

const exact = (price_from: number, edizm_id = '1'): ServicePrice => ({price_from, edizm_id, is_range: false})
/**
 * `range(1800)` means "from 1800": `price_to` stays undefined, and the missing unit falls back to
 * the default "1" in `exact`.
 */
const range = (from: number, price_to?: number, unit?: string) => ({
  ...exact(from, unit),
  price_to,
  is_range: true,
})

const {marina, andrey, maxim, irina, vera, suspended} = SAMPLE_ACCOUNTS

const SAMPLE_PRICES: Record<string, Record<string, ServicePrice>> = {
  [marina.id]: {
    101: range(1500, 2500),
    10102: {...exact(2500), comment: 'Разбираем вторую часть, раз в месяц пишем пробник.'},
    10103: exact(1800),
    103: exact(2000),
    10302: exact(3300, '3'),
    104: {},
    106: exact(1200, '2'),
    107: range(1800),
    804: {},
  },
  [andrey.id]: {
    211: range(1500, undefined, '2'),
    21103: range(8000, 25000, '0'),
    212: exact(1500),
    213: exact(1200),
    214: range(2000, 12000, '0'),
    215: {},
  },
  [maxim.id]: {201: range(4500, undefined, '2'), 202: exact(1800, '2')},
  [irina.id]: {111: exact(1900), 11101: exact(1900)},
  [vera.id]: {603: range(1800, 12500, '0'), 60301: exact(1800, '0'), 60302: exact(1500, '0')},
  [suspended.id]: {213: exact(1000), 214: range(1500, 6000, '0')},
}

const SAMPLE_UNCONFIGURED: Record<string, string[]> = {[marina.id]: ['104']}

const OFFERED = new Set(['selected', 'autoselected', 'forcedAutoselected'])

export const isOffered = ({selectionType}: SpecialtyNode) => OFFERED.has(selectionType)

/**
 * Looks in the catalogue, not in a specialist's tree: there "none" means free to choose, while in
 * the tree it means refused.
 */
const isSelectable = (id: string) => ALL_NODES.some(node => node.id === id && node.selectionType === 'none')

/** What each specialist offers, and at which price. */
export function createChosenServices() {
  const choices = new Map<string, Choice>()

  function of(accountId: string) {
    const choice = choices.get(accountId) ?? {
      prices: new Map(Object.entries(SAMPLE_PRICES[accountId] ?? {})),
      refused: new Set<string>(),
      unconfigured: new Set(SAMPLE_UNCONFIGURED[accountId]),
      hiddenNotices: new Set<string>(),
      disableNativeEditor: accountId === irina.id,
    }
    // Stored on the first read already, so callers get the live record and can change it in place.
    choices.set(accountId, choice)
    return choice
  }

  /** The whole tree as this specialist sees it. */
  function treeOf(accountId: string): Project[] {
    const {prices, refused, unconfigured} = of(accountId)
    // Only selectable choices bring other services along. One sample account has "804", which the
    // catalogue forbids, so it is left out here.
    const added = new Set(countAutoselected(CATALOGUE, [...prices.keys()].filter(isSelectable), [...refused]))

    function selectionOf({id, selectionType, isForcedAutoselected}: SpecialtyNode) {
      // A restriction in the catalogue comes first, so a forbidden node stays forbidden even with
      // a stored price.
      if (selectionType !== 'none') return selectionType
      if (prices.has(id)) return 'selected'
      // To the app "none" means refused: its editor doesn't bring such a service back with its specialty.
      if (refused.has(id)) return 'none'
      if (!added.has(id)) return 'unknown'
      return isForcedAutoselected ? 'forcedAutoselected' : 'autoselected'
    }

    // Copies the node and its children, as the catalogue is shared by all accounts. The forced
    // flag is worked out again: in the copy it says that the service is added now, not that it
    // could be.
    function withChoice(node: SpecialtyNode): SpecialtyNode {
      const price = prices.get(node.id)
      const selectionType = selectionOf(node)
      return {
        ...node,
        selectionType,
        isForcedAutoselected: selectionType === 'forcedAutoselected',
        isUnconfiguredByPrep: unconfigured.has(node.id),
        price: price?.price_from,
        secondPrice: price?.price_to,
        isRange: price?.is_range,
        selectedUnit: price?.edizm_id,
        comment: price?.comment,
        children: node.children?.map(withChoice),
      }
    }

    return CATALOGUE.map(project => ({...project, specialties: project.specialties.map(withChoice)}))
  }

  const specialtiesOf = (accountId: string) => treeOf(accountId).flatMap(({specialties}) => specialties)

  return {
    of,
    treeOf,
    specialtiesOf,

    list: (accountId: string) =>
      specialtiesOf(accountId).flatMap(specialty =>
        flattenNodes([specialty])
          .filter(isOffered)
          .map(({id, title}) => ({id, title, specialtyId: specialty.id, specialtyTitle: specialty.title})),
      ),

    /** As at registration: without prices, and with all their services. */
    addSpecialties(accountId: string, ids: string[]) {
      const {prices, unconfigured} = of(accountId)
      for (const id of ids) {
        prices.set(id, {})
        if (isSelectable(id)) unconfigured.add(id)
      }
    },

    save(accountId: string, {selected, unselected, forcedAutoselectedUnselected}: SaveRequest) {
      const {prices, refused, unconfigured} = of(accountId)
      const removed = [...unselected, ...forcedAutoselectedUnselected]
      const touched = new Set([...removed, ...selected.map(({id}) => id)])
      // Has to run before the changes below: a service being removed is still offered at this
      // point, so dropping it also counts as having looked through its specialty.
      for (const specialty of specialtiesOf(accountId)) {
        const offered = flattenNodes([specialty]).filter(isOffered)
        if (offered.some(({id}) => touched.has(id))) unconfigured.delete(specialty.id)
      }
      for (const id of removed) {
        prices.delete(id)
        // Without this the marketplace could add the service again because of another choice.
        refused.add(id)
      }
      // Runs after the removals, so an id found in both lists ends up chosen. Ids that can't be
      // selected are skipped without an error.
      for (const {id, ...price} of selected.filter(({id}) => isSelectable(id))) {
        // The price is replaced rather than changed in place, as the old object may belong to
        // `SAMPLE_PRICES`.
        prices.set(id, price)
        refused.delete(id)
      }
    },
  }
}
