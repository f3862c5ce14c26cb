import {NAVIGATION, NAVIGATION_BAR_THEME} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar} from './options'

const GalleryScreen = lazyScreen(async () => (await import('~/modules/portfolio')).PortfolioGalleryScreen)
const PhotoEditScreen = lazyScreen(async () => (await import('~/modules/portfolio')).PortfolioPhotoEditScreen)
const AlbumsScreen = lazyScreen(async () => (await import('~/modules/portfolio')).PortfolioAlbumsScreen)
const AlbumScreen = lazyScreen(async () => (await import('~/modules/portfolio')).PortfolioAlbumScreen)
const SelectionScreen = lazyScreen(async () => (await import('~/modules/portfolio')).PortfolioPhotoSelection)
const ReviewImagesScreen = lazyScreen(async () => (await import('~/modules/portfolio')).ReviewImagesScreen)

// All screens but the albums list replace this header by one that follows their state.
const FLAT = {shadowEnabled: false, useStatusBarOnAndroid: true}
const flatBar = bar(FLAT)

export const portfolioRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.PortfolioGallery}
      component={GalleryScreen}
      options={bar({...FLAT, title: 'Фото'})}
    />
    <Stack.Screen name={NAVIGATION.PortfolioPhotoEdit} component={PhotoEditScreen} options={flatBar} />
    <Stack.Screen name={NAVIGATION.PortfolioAlbums} component={AlbumsScreen} options={flatBar} />
    <Stack.Screen name={NAVIGATION.PortfolioAlbum} component={AlbumScreen} options={flatBar} />
    <Stack.Screen
      name={NAVIGATION.PhotoSelection}
      component={SelectionScreen}
      options={bar({...FLAT, theme: NAVIGATION_BAR_THEME.LIGHT_GREY})}
    />
    <Stack.Screen name={NAVIGATION.PortfolioReviewImages} component={ReviewImagesScreen} options={flatBar} />
  </>
)
