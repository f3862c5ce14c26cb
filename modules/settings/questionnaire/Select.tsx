import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TitledSheetBody} from '~/shared/route-sheet'
import {Input, MicroBottomSheetAsModal, TOKENS, Typography, useModalSheet} from '~/shared/ui/uikit'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'

const PINF_MODAL_SELECT_LOCATOR = 'pinf_modal_select'
const SELECT_ITEM_LOCATOR = 'select_item'

interface Props {
  /** The input's label and the sheet's heading. */
  description?: string
  items: {label: string; value: string}[]
  selectedValueId: string
  setSelectedValueId(value: string): void
  style?: StyleProp<ViewStyle>
}

/** An input that opens a sheet of options. */
export function Select({description, items, selectedValueId, setSelectedValueId, style}: Props) {
  const sheet = useModalSheet()

  function choose(value: string) {
    setSelectedValueId(value)
    sheet.hide()
  }

  return (
    <>
      <Input
        fake
        testID={PINF_MODAL_SELECT_LOCATOR}
        label={description}
        value={items.find(({value}) => value === selectedValueId)?.label ?? selectedValueId}
        trailing={<Icon24ChevronDown color={TOKENS.colors.g500} />}
        style={style}
        onPress={sheet.open}
      />
      <MicroBottomSheetAsModal {...sheet.props} type="contentHeight">
        <TitledSheetBody title={description}>
          <View>
            {items.map(({label, value}) => (
              <NativeTouchable key={value} style={styles.option} onPress={() => choose(value)}>
                <Typography testID={SELECT_ITEM_LOCATOR} font="BodyL">
                  {label}
                </Typography>
              </NativeTouchable>
            ))}
          </View>
        </TitledSheetBody>
      </MicroBottomSheetAsModal>
    </>
  )
}

const styles = StyleSheet.create({option: {paddingVertical: 12}})
