import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {NAVIGATION, rkeNavigation, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useState} from 'react'
import {editorState, SpecialtyListDataType} from '~/entities/specialties'
import {showToast} from '~/shared/ui/uikit'
import {SpecialtiesStack} from '../editor/listStack'
import {isSaved, save} from '../editor/save'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'

/** "Сохранить". Where ticks may have brought services that nobody has looked at, its first press only says so. */
export function useSaveAll() {
  const navigation = useRkeNavigation()
  const {dataId, dataType, redirectTo} = useRkeRoute<'specialtiesEditorSpecialtyListScreen'>().params
  const [help, setHelp] = useState<'unseen' | 'open' | 'seen'>('unseen')

  const [handlePressSave] = useRetriedSave(async () => {
    if (help === 'unseen' && !editorState.checkHasConfiguredChildren()) return setHelp('open')

    const idIf = (type: SpecialtyListDataType) => (dataType === type ? dataId : '0')
    SpecialtiesEditorAnalytics.EditModeSaveAll(
      SpecialtiesStack.nestingDegree(),
      idIf(SpecialtyListDataType.SPECIALTY),
      idIf(SpecialtyListDataType.PROJECT),
    )
    if (!isSaved(await save())) throw new Error('The services have not been saved')
    // Here and not in an effect of the list, which the way to the board takes away first.
    showToast('Сохранено', {design: 'update'})
    // A push may have opened another screen meanwhile.
    if (redirectTo !== NAVIGATION.OrdersList || !navigation.isFocused()) return
    navigation.setParams({redirectTo: undefined})
    rkeNavigation.goTo(NAVIGATION.OrdersList)
  }, 'specialties')

  return {handlePressSave, isHelpVisible: help === 'open', closeHelp: () => setHelp('seen')}
}
