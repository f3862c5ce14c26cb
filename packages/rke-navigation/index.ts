// The headers are drawn from the kits, so the kits and the packages import the defining file in place of this door.
export {A11LABEL_BACK, BackButtonContainer} from './header/BackButtonContainer'
export {BaseNavigationBarFactory} from './header/BaseNavigationBarFactory'
export {
  CollapsibleHeaderOptions,
  type CollapsibleHeaderParams,
  collapsibleTranslateStyle,
  getHeaderTransparentWorkaroundMarginTop,
  getHeaderTransparentWorkaroundValue,
} from './header/collapsibleHeader'
export {createHeaderOptions} from './header/createHeaderOptions'
export {createShadowToggleOnScroll} from './header/createShadowToggleOnScroll'
export {cardStyleOn, defaultNavigationOptions, wideHeaderTextParams} from './header/defaultNavigationOptions'
export {IconContainer} from './header/IconContainer'
export {NAVIGATION_BAR_THEME} from './header/NAVIGATION_BAR_THEME'
export type {NavigationBarOptions} from './header/NavigationBarOptions'
export {NavigationOptionsRightContainer} from './header/NavigationOptionsRightContainer'
export {BaseNavigationBarStyles} from './header/navigationBarStyles'
export {PlatformBackButtonImage} from './header/PlatformBackButtonImage'
export {isClientChat, NAVIGATION, type RouteName} from './NAVIGATION'
export {navigateReplacing} from './navigateReplacing'
export {openUrl} from './openUrl'
export {DeepLinkKind, type OfferModalParams, OrderNavigationSource} from './orderLinks'
export {createPortal} from './portals/createPortal'
export {createPortalHost} from './portals/createPortalHost'
export {openPortal} from './portals/openPortal'
export {PortalsProvider} from './portals/PortalsProvider'
export {usePortalPayload, usePortals} from './portals/portalContexts'
export {useNavigateToPortal} from './portals/useNavigateToPortal'
export {type FromHere, rkeNavigation} from './rkeNavigation'
export type {
  Destination,
  NoParams,
  ParamList,
  ParamsOf,
  PortalName,
  PortalPayloads,
  WebViewParams,
} from './routeParams'
export {
  useCloseOwnRoute,
  useGoBackIfCurrent,
  useIsRouteOpen,
  useOnScreenLeft,
  useRkeNavigation,
  useRkeRoute,
} from './screenHooks'
export {TAB_BAR_HEIGHT} from './TAB_BAR_HEIGHT'
