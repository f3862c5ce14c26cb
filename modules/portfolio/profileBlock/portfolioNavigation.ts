/*
 * Takes the presses of the profile block to their screens, logging an analytics event before each
 * move. The block's code picks the route: albums have screens of their own, while photos lead to
 * the gallery.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {handlePressAddNewAlbum} from '../albums/handlePressAddNewAlbum'
import {PortfolioAnalytics, PortfolioAnalyticsScreenSources} from '../portfolioAnalytics'
import {isRejected, type PortfolioBlock, PortfolioBlockCode} from './portfolioBlocks'

const goToGallery = () => rkeNavigation.goTo(NAVIGATION.PortfolioGallery)

/** The event counts the items of the block as it is given. */
export function goToListScreen({code, details}: PortfolioBlock) {
  // Both kinds of block share these fields; only photos add a rejected count, which is a part of
  // the total and not an addition to it.
  const params = {portfolio_file_type: code, portfolio_file_cnt: details.length}
  if (code === PortfolioBlockCode.album) {
    PortfolioAnalytics.PortfolioFilesOpen(params)
    rkeNavigation.goTo(NAVIGATION.PortfolioAlbums)
  } else {
    PortfolioAnalytics.PortfolioFilesOpen({
      ...params,
      portfolio_file_rejected_cnt: details.filter(isRejected).length,
    })
    goToGallery()
  }
}

/** An album needs photos, so without any its "add" leads to the gallery too. */
export function goToCreateScreen(code: PortfolioBlockCode, hasImages: boolean) {
  PortfolioAnalytics.PortfolioAdd({portfolio_file_type: code, current_page: 'image'})
  if (code === PortfolioBlockCode.album && hasImages) handlePressAddNewAlbum()
  else goToGallery()
}

/**
 * An album's id travels on as `albumId`. A photo's id goes into the event alone, since the gallery
 * is opened without parameters.
 */
export function goToItemScreen(code: PortfolioBlockCode, id: string) {
  PortfolioAnalytics.PortfolioFileEditingOpen({
    portfolio_file_type: code,
    pfile_id: id,
    portfolio_loading_type: '',
    from_page: PortfolioAnalyticsScreenSources.PROFILE,
  })
  if (code === PortfolioBlockCode.album) rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: id})
  else goToGallery()
}
