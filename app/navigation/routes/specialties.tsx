import {
  BaseNavigationBarStyles,
  CollapsibleHeaderOptions,
  getHeaderTransparentWorkaroundValue,
  NAVIGATION,
} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'

const SpecialtiesViewScreen = lazyScreen(
  async () => (await import('~/modules/specialties')).SpecialtiesViewScreen,
)
const SpecialtiesEditScreen = lazyScreen(
  async () => (await import('~/modules/specialties')).SpecialtiesEditScreen,
)

/** The header until the screen's code has come and sets its own, with the search bar. */
const titled = (title: string) => (screen: {route: {params?: object}}) => ({
  ...CollapsibleHeaderOptions({
    title,
    shadowEnabled: false,
    titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
  })(screen),
  headerTransparent: getHeaderTransparentWorkaroundValue(),
})

export const specialtiesRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.SpecialtiesView}
      component={SpecialtiesViewScreen}
      options={titled('Услуги и цены')}
    />
    <Stack.Screen
      name={NAVIGATION.SpecialtiesEditorSpecialtyList}
      component={SpecialtiesEditScreen}
      options={titled('Специальности')}
    />
  </>
)
