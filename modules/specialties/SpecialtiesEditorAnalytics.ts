/*
 * Defines the analytics events of the specialties editor in one table, with the payload of each
 * built from plain arguments. The small builders at the top hold the field names shared by several
 * events, and `mappedEvent` turns a builder's parameters into the arguments of the event call. The
 * whole table carries one schema name in `extras`.
 */
import {bareEvent, eventTable, mappedEvent} from '@vandro/analytics/events/eventTable'

/**
 * What a saved price sheet reports. A missing price is sent as "0", so in the event it looks the
 * same as a price of zero, and `isRange` becomes "1" or "0".
 */
interface Conditions {
  serviceId: number
  priceFrom?: number
  priceTo?: number
  edizmName?: string
  isRange: boolean
  comment: string
  nestingDegree: number
}

/**
 * A project's id goes under its own key, apart from `pservice__id`, so one event can name both a
 * project and a specialty, as `EditModeSaveAll` does.
 */
const project = (id: string) => ({pservice__z_id: id})

/** The nesting degree is the number of open lists. */
const service = (id: number, nestingDegree: number) => ({
  pservice__id: String(id),
  pservice__nesting_degree: String(nestingDegree),
})

/**
 * The term is optional: without a search it stays undefined. For example, (12, 2, 'алг') gives id
 * "12", nesting degree "2" and the term "алг".
 */
const searchedService = (id: number, nestingDegree: number, term?: string) => ({
  ...service(id, nestingDegree),
  search__term: term,
})

/**
 * Shared by the start of a search, its clearing and a tapped suggestion, so that the three can be
 * compared by the same term and hits count.
 */
const search = (term: string, hitsCount: number) => ({
  search__term: term,
  suggest__hits_count: String(hitsCount),
})

/**
 * Callers pass arguments in the order of the builder's parameters, as in
 * `EditModeSearchClear(term, hitsCount)`. Swapping two parameters of the same type in a builder
 * would mix up the fields without a type error.
 */
export const SpecialtiesEditorAnalytics = eventTable(
  {
    ViewModeAddTop: bareEvent(),
    ViewModeAddInner: mappedEvent('ViewModeAddInner', project),
    ViewModeEditServices: mappedEvent(
      'ViewModeEditServices',
      (id: string, total: number, selected: number, priced: number) => ({
        pservice__id: id,
        pservice__childes_count: String(total),
        pservice__selected_childes_count: String(selected),
        pservice__childes_count_with_price: String(priced),
      }),
    ),
    EditModeServiceOn: mappedEvent('EditModeServiceOn', searchedService),
    EditModeServiceOff: mappedEvent('EditModeServiceOff', searchedService),
    EditModeExpandVertical: mappedEvent('EditModeExpandVertical', project),
    EditModeCollapseVertical: mappedEvent('EditModeCollapseVertical', project),
    EditModeExpandService: mappedEvent('EditModeExpandService', searchedService),
    EditModeCollapseService: mappedEvent('EditModeCollapseService', service),
    EditModeEditConditions: mappedEvent('EditModeEditConditions', searchedService),
    EditModeSaveConditions: mappedEvent('EditModeSaveConditions', (conditions: Conditions) => ({
      ...service(conditions.serviceId, conditions.nestingDegree),
      pservice__price_from: String(conditions.priceFrom ?? 0),
      pservice__price_to: String(conditions.priceTo ?? 0),
      pservice__edizm: conditions.edizmName ?? '',
      pservice__is_range: conditions.isRange ? '1' : '0',
      pservice__comment: conditions.comment,
    })),
    EditModeSaveAll: mappedEvent(
      'EditModeSaveAll',
      (nestingDegree: number, specialtyId: string, projectId: string) => ({
        pservice__nesting_degree: nestingDegree,
        pservice__id: specialtyId,
        ...project(projectId),
      }),
    ),
    EditModeSearchStart: mappedEvent('EditModeSearchStart', search),
    EditModeSearchClear: mappedEvent('EditModeSearchClear', search),
    EditModeSuggestClick: mappedEvent(
      'EditModeSuggestClick',
      (id: number, term: string, hitsCount: number, index: number) => ({
        pservice__id: String(id),
        ...search(term, hitsCount),
        suggest__selected_hit_index: String(index),
      }),
    ),
  },
  {extras: {schema: 'ke_specialties_editor_events'}},
)
