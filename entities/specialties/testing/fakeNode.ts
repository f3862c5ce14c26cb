/*
 * Builds nodes and a one-project tree for tests; `fields` is spread last, so even an explicit
 * undefined replaces a default.
 */
import type {Project, SpecialtyNode} from '../records'

export const fakeNode = (id: string, fields: Partial<SpecialtyNode> = {}): SpecialtyNode => ({
  id,
  title: `услуга ${id}`,
  isSpecialty: false,
  selectionType: 'none',
  ...fields,
})

export const fakeTree = (...specialties: SpecialtyNode[]): Project[] => [
  {id: 'repetitor', title: 'репетиторы', specialties},
]
