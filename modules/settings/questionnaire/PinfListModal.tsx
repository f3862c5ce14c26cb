import {openPortal, rkeNavigation} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {createSheetPortal, type SheetContentProps, TitledSheetBody} from '~/shared/route-sheet'
import {Button, TextRow, TOKENS} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {AnimatedDots, GlobalStyles, NativeTouchable, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import {usePrepSettingsPinfsScreenItemsQuery} from './questionnaire.generated'
import {SELECT_PINF_MODAL, SelectPinfModal} from './SelectPinfModal'

export const PINF_LIST_MODAL = 'PinfListModal'

/** The sheet that lists the fields of one group; each opens in a sheet above it. */
export const PinfListModal = createSheetPortal(PINF_LIST_MODAL, PinfListModalComponent, {
  type: 'contentHeight',
})

const leave = () => rkeNavigation.closePortal(PINF_LIST_MODAL)

function PinfListModalComponent({pinfGroupCode}: SheetContentProps<'PinfListModal'>) {
  const {minHeight} = useSheetHeightLimits()
  const [openedCode, setOpenedCode] = useState('')
  const {data, isFetching, refetch} = usePrepSettingsPinfsScreenItemsQuery({
    prepId: useAtomValue(profileIdAtom),
  })
  const group = data?.prepSettingsPinfsScreenItems?.find(({code}) => code === pinfGroupCode)

  function open(code: string) {
    setOpenedCode(code)
    openPortal(SELECT_PINF_MODAL)
  }

  if (!group && isFetching) {
    return (
      <View style={[GlobalStyles.centeredContent, {minHeight}]}>
        <AnimatedDots testID="pinf_list_loader" size="small" />
      </View>
    )
  }
  if (!group) {
    return (
      <TitledSheetBody>
        <LoadFailure reload={() => void refetch()} />
      </TitledSheetBody>
    )
  }
  return (
    <TitledSheetBody
      title={group.viewTitle}
      buttons={
        <Button variant="primaryDark" onPress={leave}>
          Готово
        </Button>
      }
    >
      <View>
        {group.fields.map(({code, title}) => (
          <NativeTouchable key={code} style={styles.row} onPress={() => open(code)}>
            <TextRow trailing={<Icon24ChevronRight color={TOKENS.colors.g500} />}>{title}</TextRow>
          </NativeTouchable>
        ))}
      </View>
      <SelectPinfModal code={openedCode} />
    </TitledSheetBody>
  )
}

const styles = StyleSheet.create({row: {paddingVertical: 12}})
