import type {CreateDomain} from '../../contract'
import {SPECIALTIES} from '../board/orders/specialties'
import {createTypingSearch} from '../board/searchWords'

export const domain: CreateDomain = () => ({
  mobile: {
    getSpecialtiesSuggests({searchQuery}) {
      const isMeant = createTypingSearch(searchQuery)
      return SPECIALTIES.filter(({name}) => isMeant(name)).map(({id, name}) => ({id, title: name}))
    },
  },
})
