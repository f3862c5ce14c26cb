import {Pressable, StyleSheet, View} from 'react-native'
import type {OverviewItem} from '~/entities/specialties'
import {createSheetPortal, type SheetContentProps, TitledSheetBody} from '~/shared/route-sheet'
import {Button, Typography} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'

export const PINFS_LIST_MODAL = 'PinfsListModal'

declare module '@vandro/rke-navigation/routeParams' {
  interface PortalPayloads {
    PinfsListModal: {title: string; details: OverviewItem[]; onSelectPinf(code: string): void}
  }
}

/** What the editor of a questionnaire's field says for the discount. */
export const PinfsConfigs = {
  skidka: {code: 'skidka', valueTitle: 'Размер скидки', commentTitle: 'Условия предоставления'},
} as const

function PinfsList({title, details, onSelectPinf, close}: SheetContentProps<typeof PINFS_LIST_MODAL>) {
  return (
    <TitledSheetBody
      title={title}
      buttons={
        <Button variant="primaryDark" onPress={close}>
          Готово
        </Button>
      }
    >
      {details.map(({id, title: name, priceInfo}) => (
        <Pressable key={id} role="button" style={styles.row} onPress={() => onSelectPinf(id)}>
          <View style={styles.texts}>
            <Typography font="BodyM">{name}</Typography>
            {!!priceInfo && (
              <Typography font="BodyS" color="textSecondary" numberOfLines={2}>
                {priceInfo}
              </Typography>
            )}
          </View>
          <Icon24ChevronRight />
        </Pressable>
      ))}
    </TitledSheetBody>
  )
}

/** The work conditions with their values. It stays open under the editor that a row opens. */
export const PinfsListModal = createSheetPortal(PINFS_LIST_MODAL, PinfsList, {
  type: 'contentHeight',
  testID: 'work_conditions_sheet',
})

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44},
  texts: {flex: 1},
})
