import type {AppDispatch, RootState} from '@vandro/ke-common/store/types'
import type {RouteName} from '@vandro/rke-navigation'
import type {DeepLinkPage} from '../DEEP_LINK_PAGE'
import type {PageParams} from '../DeepLinkType'

export interface LinkStore {
  dispatch: AppDispatch
  getState(): RootState
}

export type PageHandler<Page extends DeepLinkPage> = (params: PageParams[Page], store: LinkStore) => unknown

export interface DeepLinkHandlingStrategy<Page extends DeepLinkPage> {
  handler: PageHandler<Page>
  /** Whether the link is dropped when nobody is signed in. */
  ignoreIfUnauthorized: boolean
  /** The route that should be current afterwards. */
  navScreenAlias?: RouteName
}
