import {CollapsibleHeaderOptions, NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'

export const specialtiesRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.SpecialtiesView}
      component={NotReadyScreen}
      options={CollapsibleHeaderOptions({title: 'Услуги и цены'})}
    />
    <Stack.Screen
      name={NAVIGATION.SpecialtiesEditorSpecialtyList}
      component={NotReadyScreen}
      options={CollapsibleHeaderOptions()}
    />
  </>
)
