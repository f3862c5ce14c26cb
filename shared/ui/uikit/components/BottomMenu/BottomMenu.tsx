/*
 * Shows a list of pressable rows in a sheet inside a transparent modal. The owner holds
 * `isVisible`; the modal's close request and the sheet's `onClosed` both lead to `onClose`, where
 * the owner is to lower it. A row's press goes straight to the item's own `onPress`. The title and
 * the bottom component stand outside the scroll view, so they stay put while the rows scroll.
 */
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {BottomFrame} from '../../insets/BottomFrame'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {MicroBottomSheet} from '../MicroBottomSheet/MicroBottomSheet'
import {MicroBottomSheetScrollView} from '../MicroBottomSheet/scrollables/MicroBottomSheetScrollView'
import {TextRow} from '../TextRow/TextRow'
import {TransparentModal} from '../TransparentModal/TransparentModal'
import {Typography} from '../Typography/Typography'
import {useMaxScrollableHeight} from './useMaxScrollableHeight'

/**
 * Rows without a `testID` share this one, so it may match several elements.
 */
export const MENU_ITEM_LOCATOR = 'menu_item'

export interface BottomMenuItem {
  /**
   * Serves as the React key, so it must be unique within the menu.
   */
  id: number | string
  title: ReactNode
  leftComponent?: ReactNode
  rightComponent?: ReactNode
  /** The menu stays open: hide it here. */
  onPress: () => void
  testID?: string
}

interface Props {
  isVisible: boolean
  onClose: () => void
  items?: BottomMenuItem[]
  title?: string
  bottomComponent?: ReactNode
  testID?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** A list of actions in a sheet. */
export function BottomMenu({
  isVisible,
  onClose,
  items,
  title,
  bottomComponent,
  testID,
  containerStyle,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // Limits the scroll view alone; a tall `bottomComponent` adds its height on top of this.
  const maxHeight = useMaxScrollableHeight()

  return (
    <TransparentModal visible={isVisible} onRequestClose={onClose}>
      <MicroBottomSheet type="contentHeight" onClosed={onClose}>
        <View testID={testID} style={[styles.container, containerStyle]}>
          {!!title && (
            <View style={styles.header}>
              <Typography font="HeadingM">{title}</Typography>
            </View>
          )}
          <MicroBottomSheetScrollView style={{maxHeight}}>
            {items?.map(item => (
              <TouchableOpacity
                key={item.id}
                testID={item.testID ?? MENU_ITEM_LOCATOR}
                style={styles.row}
                onPress={item.onPress}
              >
                <TextRow leading={item.leftComponent} trailing={item.rightComponent}>
                  {item.title}
                </TextRow>
              </TouchableOpacity>
            ))}
            <BottomFrame />
          </MicroBottomSheetScrollView>
          {!!bottomComponent && <View style={styles.bottom}>{bottomComponent}</View>}
        </View>
      </MicroBottomSheet>
    </TransparentModal>
  )
}

/**
 * Side padding belongs to the parts and not to `container`, so a row can be pressed across the
 * full width. `minHeight` lets a long title make its row higher.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  container: {paddingBottom: spaces[6]},
  header: {flexDirection: 'row', alignItems: 'center', marginBottom: spaces[4], paddingHorizontal: spaces[6]},
  row: {minHeight: 48, justifyContent: 'center', paddingHorizontal: spaces[6]},
  bottom: {paddingHorizontal: spaces[6]},
}))
