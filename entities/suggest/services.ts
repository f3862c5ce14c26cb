/*
 * Turns services, whether given or found by the server, into cells of the suggest screen, and
 * orders services by name.
 */
import {SpecialtiesService, type SpecialtySuggest} from '~/entities/specialties'
import {type SuggestItem, SuggestItemTypes} from './SuggestItem'

interface Service {
  id: number
  name: string
}

export const convertServicesToSuggestItems = (services: Service[]): SuggestItem[] =>
  services.map(({id, name}) => ({code: String(id), name, type: SuggestItemTypes.CELL}))

/**
 * Ids pass through a number and back, so they must be digits: "12" becomes 12 and then the code
 * "12".
 */
export const convertSpecialtiesSuggestToSuggestItems = (suggests: SpecialtySuggest[]) =>
  convertServicesToSuggestItems(suggests.map(({id, title}) => ({id: Number(id), name: title})))

/** The `loadData` of a suggest screen on which services are chosen. */
export const servicesFetcher = async (searchQuery: string) =>
  convertSpecialtiesSuggestToSuggestItems(await SpecialtiesService.fetchSpecialtiesSuggests({searchQuery}))

/**
 * Shorter names come first, and the lower id decides between equal lengths.
 */
export const compareSuggestServicesByNameLength = (one: Service, other: Service) =>
  one.name.length - other.name.length || (one.id > other.id ? 1 : -1)
