import type {KeSearchEntityInput, KeSearchQueryItem} from '@vandro/network/schema.generated'

/** The app sends a search as one text and, apart, the entities whose titles stand in it: this puts them in order. */
export function splitQuery(text: string, entities: KeSearchEntityInput[]): KeSearchQueryItem[] {
  const items: KeSearchQueryItem[] = []
  let rest = text
  for (const {id, title, type} of entities) {
    if (!title || !rest.includes(title)) continue
    const at = rest.indexOf(title)
    if (at > 0) items.push(typedText(rest.slice(0, at)))
    items.push({id, title, type})
    rest = rest.slice(at + title.length)
  }
  return rest ? [...items, typedText(rest)] : items
}

export const typedText = (text: string): KeSearchQueryItem => ({id: text, title: text, type: 'TEXT'})
