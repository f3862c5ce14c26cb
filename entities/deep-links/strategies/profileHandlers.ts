// These screens open over the profile tab, so that the way back leads there.
import {NAVIGATION, type RouteName, rkeNavigation} from '@vandro/rke-navigation'
import {ROOT_ID} from '../linkParameters'
import type {PageHandler} from './DeepLinkHandlingStrategy'

/**
 * `goTo` is taken off the object once and called bare by all the handlers below.
 */
const {goTo} = rkeNavigation

const openProfile = () => goTo(NAVIGATION.Profile, {})

export const handleProfileInfoDeeplink: PageHandler<'profile_info'> = params => {
  openProfile()
  goTo(NAVIGATION.ProfileInfo, params)
}

export const handlePortfolioDeepLink: PageHandler<'portfolio'> = ({section}) => {
  openProfile()
  // Another section, or none, leaves the profile itself open.
  if (section === 'photos') goTo(NAVIGATION.PortfolioGallery, {})
}

export const handleSpecialtiesDeepLink: PageHandler<'specialties'> = link => {
  const {screen_id, specialty_id, redirectTo, intent} = link
  openProfile()
  // Without the id of a list the walk ends at the specialties screen, which then gets
  // `redirectTo`; otherwise that screen opens bare and `redirectTo` goes to the list opened after
  // it.
  if (!screen_id || screen_id === ROOT_ID) return goTo(NAVIGATION.SpecialtiesView, {redirectTo})

  goTo(NAVIGATION.SpecialtiesView, {})
  // `Number('12')` is 12 and gives 'specialty', while an id with letters gives NaN and so
  // 'project'. An intent other than 'edit' spreads `false`, which adds no key.
  goTo(NAVIGATION.SpecialtiesEditorSpecialtyList, {
    dataId: screen_id,
    dataType: Number(screen_id) ? 'specialty' : 'project',
    highlightId: specialty_id,
    redirectTo,
    ...(intent === 'edit' && {openPriceModal: true}),
  })
}

export function openStatistics(section?: RouteName) {
  openProfile()
  goTo(NAVIGATION.ProfileStats)
  if (section) goTo(section)
}
