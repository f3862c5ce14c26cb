import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

const ProfileInfoScreen = lazyScreen(async () => (await import('~/modules/settings')).ProfileInfoScreen)
const ProfileInfoEditScreenWrap = lazyScreen(
  async () => (await import('~/modules/settings')).ProfileInfoEditScreenWrap,
)
const ToggleListSettingsScreenWrap = lazyScreen(
  async () => (await import('~/modules/settings')).ToggleListSettingsScreenWrap,
)
const WantsScreenWrap = lazyScreen(async () => (await import('~/modules/settings')).WantsScreenWrap)
const BdtEditScreen = lazyScreen(async () => (await import('~/modules/settings')).BdtEditScreen)
const SettingsScreenWrap = lazyScreen(async () => (await import('~/modules/settings')).SettingsScreenWrap)

function titledByItem({route}: {route: {params?: object}}) {
  const {item}: {item?: {title?: string}} = route.params ?? {}
  return bar({title: item?.title})
}

export const settingsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.ProfileInfo} component={ProfileInfoScreen} options={barFromParams()} />
    <Stack.Screen
      name={NAVIGATION.ProfileInfoEdit}
      component={ProfileInfoEditScreenWrap}
      options={titledByItem}
    />
    <Stack.Screen
      name={NAVIGATION.ToggleListSettings}
      component={ToggleListSettingsScreenWrap}
      options={titledByItem}
    />
    <Stack.Screen
      name={NAVIGATION.WantsScreen}
      component={WantsScreenWrap}
      options={bar({title: 'Сделать перерыв'})}
    />
    <Stack.Screen
      name={NAVIGATION.BdtEditor}
      component={BdtEditScreen}
      options={bar({title: 'Дата рождения'})}
    />
    <Stack.Screen
      name={NAVIGATION.SettingsScreen}
      component={SettingsScreenWrap}
      options={barFromParams()}
      initialParams={{title: 'Настройки', code: 'main', loadMethodName: 'getProfileSettingsScreen'}}
    />
  </>
)
