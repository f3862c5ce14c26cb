import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

function titledByItem({route}: {route: {params?: object}}) {
  const {item}: {item?: {title?: string}} = route.params ?? {}
  return bar({title: item?.title})
}

export const settingsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.ProfileInfo} component={NotReadyScreen} options={barFromParams()} />
    <Stack.Screen name={NAVIGATION.ProfileInfoEdit} component={NotReadyScreen} />
    <Stack.Screen name={NAVIGATION.ToggleListSettings} component={NotReadyScreen} options={titledByItem} />
    <Stack.Screen
      name={NAVIGATION.WantsScreen}
      component={NotReadyScreen}
      options={bar({title: 'Сделать перерыв'})}
    />
    <Stack.Screen
      name={NAVIGATION.BdtEditor}
      component={NotReadyScreen}
      options={bar({title: 'Дата рождения'})}
    />
    <Stack.Screen
      name={NAVIGATION.SettingsScreen}
      component={NotReadyScreen}
      options={barFromParams()}
      initialParams={{title: 'Настройки', code: 'main', loadMethodName: 'getProfileSettingsScreen'}}
    />
  </>
)
