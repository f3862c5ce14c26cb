import {answerAsTold} from '../recorder'
import type {AddressSuggestion, MapKit} from './contract'

const suggestions: AddressSuggestion[] = [
  {title: 'Тверская улица, 7', subtitle: 'Москва'},
  {title: 'Ленинский проспект, 32', subtitle: 'Москва'},
  {title: 'Невский проспект, 28', subtitle: 'Санкт-Петербург'},
]

export const map: MapKit = {
  init: () => answerAsTold('map', 'init', [], undefined),
  suggest: text => answerAsTold('map', 'suggest', [text], text ? suggestions : []),
  resetSuggest: () => answerAsTold('map', 'resetSuggest', [], undefined),
}
