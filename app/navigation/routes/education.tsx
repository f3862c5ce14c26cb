import {BaseNavigationBarStyles, NAVIGATION} from '@vandro/rke-navigation'
import {oioDetailsOptions} from '~/modules/experience'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

const experience = () => import('~/modules/experience')

const ProfileOio = lazyScreen(async () => (await experience()).ProfileOio)
const OioRecordsList = lazyScreen(async () => (await experience()).OioRecordsList)
const OioDetails = lazyScreen(async () => (await experience()).OioDetails)

const profileOioOptions = {
  ...bar({
    title: 'Образование и опыт',
    titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
  }),
  gestureEnabled: true,
}

export const educationRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.ProfileOio} component={ProfileOio} options={profileOioOptions} />
    <Stack.Screen
      name={NAVIGATION.ProfileOioRecordsList}
      component={OioRecordsList}
      options={barFromParams()}
    />
    <Stack.Screen name={NAVIGATION.OioDetails} component={OioDetails} options={oioDetailsOptions} />
  </>
)
