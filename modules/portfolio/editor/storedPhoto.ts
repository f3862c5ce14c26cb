import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getPhotoAlbumLinksDiff} from '../albums/getPhotoAlbumLinksDiff'
import {changePfileLinks, confirmed} from '../data/albumThunks'
import type {PortfolioPhotoItem} from '../data/records'
import {getAlbums} from '../data/selectors'
import {PHOTO_DELETION_ALERT_CONFIG} from './deletionAlert'
import type {PhotoEditParams} from './PhotoEditParams'

export const editStoredPhoto = (photo: PortfolioPhotoItem, onSubmit: PhotoEditParams['onSubmit']) =>
  rkeNavigation.goTo(NAVIGATION.PortfolioPhotoEdit, {
    photos: [photo],
    from_page: 'portfolio_editing',
    isCreatingNewAlbumAllowed: true,
    deleteEnabled: true,
    deleteAlertConfig: PHOTO_DELETION_ALERT_CONFIG,
    onSubmit,
  })

/**
 * Compares with the albums of the moment of saving: they may have changed while the editor was open. It is sent without
 * a difference too, since the gallery is loaded again after it.
 */
export const saveAlbumsOf =
  (photo: PortfolioPhotoItem): AppThunk<Promise<boolean>> =>
  (dispatch, getState) => {
    const links = getPhotoAlbumLinksDiff({albums: getAlbums(getState()), photo})
    return dispatch(confirmed(changePfileLinks({links})))
  }
