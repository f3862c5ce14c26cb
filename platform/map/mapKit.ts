import {answerAsTold} from '../recorder'
import type {AddressSuggestion, MapKit} from './contract'

/** A map service's search can't run here: the marketplace finds addresses in its place, where it can. */
async function findAddresses(text: string): Promise<AddressSuggestion[]> {
  const origin = process.env.EXPO_PUBLIC_API_ORIGIN ?? ''
  const answer = await fetch(`${origin}/map/addresses.json?text=${encodeURIComponent(text)}`)
  return answer.ok ? answer.json() : []
}

export const map: MapKit = {
  init: () => answerAsTold('map', 'init', [], undefined),
  suggest: async text => answerAsTold('map', 'suggest', [text], text ? await findAddresses(text) : []),
  resetSuggest: () => answerAsTold('map', 'resetSuggest', [], undefined),
}
