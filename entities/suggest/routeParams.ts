import type {StyleProp, ViewStyle} from 'react-native'
import type {SuggestItem} from './SuggestItem'

export interface SuggestParams {
  title?: string
  /** Called with "" for the first list. */
  loadData?(term: string): Promise<SuggestItem[] | undefined>
  /** Gets the choice after "Применить" has closed the screen. */
  handleResult?(items: SuggestItem[]): void
  initialSelectedItems?: SuggestItem[]
  /** How many items can be chosen one by one. */
  multiChoiceLimit?: number
  isSingleChoice?: boolean
  /** The last chosen item can be given up. On unless switched off, as are the next two. */
  isVoidAllowed?: boolean
  /** The header offers to reset the choice. */
  isDeleteEnabled?: boolean
  /** The items that were chosen beforehand lead the list. */
  groupSelectedAtTop?: boolean
  isSelectAllAllowed?: boolean
  isSearchEnabled?: boolean
  searchPlaceholder?: string
  openSearchOnMount?: boolean
  /** The list ends with a button that leads to the search. */
  showFindMore?: boolean
  /** A spinner takes the list's place during a load. */
  showLoading?: boolean
  eventListener?: {onInputChangedThrottled(text: string): void}
  onFirstInput?(): void
  headerTitleContainerStyle?: StyleProp<ViewStyle>
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    suggest: SuggestParams
  }
}
