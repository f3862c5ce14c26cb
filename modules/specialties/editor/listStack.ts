import {accountAtom} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'

const stackAtom = accountAtom<string[]>([])
const queriesAtom = accountAtom<Record<string, string | undefined>>({})

class SpecialtiesStackClass {
  get stack() {
    return getDefaultStore().get(stackAtom)
  }
  last = () => this.stack.at(-1)
  nestingDegree = () => this.stack.length
  add = (id: string) => this.replace([...this.stack, id])
  pop = () => this.replace(this.stack.slice(0, -1))
  reset = () => this.replace([])

  private replace(ids: string[]) {
    getDefaultStore().set(stackAtom, ids)
    return this
  }
}

class SearchQueriesClass {
  get queriesMap() {
    return getDefaultStore().get(queriesAtom)
  }
  get = (id: string) => this.queriesMap[id]
  set = (id: string, query: string) => this.replace({...this.queriesMap, [id]: query})
  clear = (id: string) => this.replace({...this.queriesMap, [id]: undefined})
  reset = () => this.replace({})

  private replace(queries: Record<string, string | undefined>) {
    getDefaultStore().set(queriesAtom, queries)
    return this
  }
}

/** The ids of the specialties and projects whose lists are open, the top-most last. */
export const SpecialtiesStack = new SpecialtiesStackClass()

/** For each open list, the last query for which it got suggestions. */
export const SearchQueries = new SearchQueriesClass()

export const getActiveSearchQuery = () => SearchQueries.get(SpecialtiesStack.last() ?? '')

/** What the events about one service of the top-most list are sent with. */
export const describeService = (id: string) =>
  [Number(id), SpecialtiesStack.nestingDegree(), getActiveSearchQuery()] as const
