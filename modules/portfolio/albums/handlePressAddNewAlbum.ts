import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {ALBUMS_PHOTOS_LIMIT} from '../data/records'
import type {PhotoSelectionParams} from '../routeParams'

/** A new album begins with the choice of its photos, and is then named on the album screen. */
export function handlePressAddNewAlbum(params?: Partial<PhotoSelectionParams>) {
  rkeNavigation.goTo(NAVIGATION.PhotoSelection, {
    limit: ALBUMS_PHOTOS_LIMIT,
    onSubmit: photosIds => rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: null, photosIds}),
    ...params,
  })
}
