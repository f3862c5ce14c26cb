import {NAVIGATION, type ParamsOf, rkeNavigation} from '@vandro/rke-navigation'
import {SpecialtyListDataType} from '~/entities/specialties'

type Extras = Pick<ParamsOf<'specialtiesEditorSpecialtyListScreen'>, 'highlightId' | 'redirectTo'>

/** Opens the editor's list of this specialty over the current screen. */
export const openSpecialtyList = (dataId: string, extras?: Extras) =>
  rkeNavigation.goTo(NAVIGATION.SpecialtiesEditorSpecialtyList, {
    dataId,
    dataType: SpecialtyListDataType.SPECIALTY,
    ...extras,
  })
