import type {SuggestItem} from './SuggestItem'

export interface SuggestParams {
  title?: string
  /** Called with "" for the first list. */
  loadData?(term: string): Promise<SuggestItem[]>
  handleResult?(items: SuggestItem[]): void
  initialSelectedItems?: SuggestItem[]
  isSearchEnabled?: boolean
  groupSelectedAtTop?: boolean
  showLoading?: boolean
  showFindMore?: boolean
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    suggest: SuggestParams
  }
}
