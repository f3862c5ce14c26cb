import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

export const portfolioRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.PortfolioGallery}
      component={NotReadyScreen}
      options={barFromParams({title: 'Фото', shadowEnabled: false})}
    />
    <Stack.Screen name={NAVIGATION.PortfolioAlbums} component={NotReadyScreen} options={bar({})} />
    <Stack.Screen name={NAVIGATION.PortfolioAlbum} component={NotReadyScreen} options={barFromParams()} />
    <Stack.Screen
      name={NAVIGATION.PhotoSelection}
      component={NotReadyScreen}
      options={barFromParams({title: 'Выберите фото'})}
    />
    <Stack.Screen
      name={NAVIGATION.PortfolioReviewImages}
      component={NotReadyScreen}
      options={barFromParams()}
    />
    <Stack.Screen
      name={NAVIGATION.PortfolioPhotoEdit}
      component={NotReadyScreen}
      options={barFromParams({title: 'Загрузить фото'})}
    />
  </>
)
