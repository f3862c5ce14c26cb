import {type PropsWithChildren, type ReactElement, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {applyQuickFilters, type BoardType, type FilterSelectedValues} from '~/entities/ke-orders-entity'
import {Button, TextAction, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody} from '~/shared/ui/uikit-rke'
import {ShowOrdersButton} from '../count/ShowOrdersButton'
import {useOrdersCount} from '../count/useOrdersCount'

export interface FilterSheetProps {
  boardType: BoardType
  /** The sheet counts the orders, and its button saves the filters at once. Else it only changes the selection. */
  isUpdateBoardMode?: boolean
  onClose(): void
}

interface Props extends FilterSheetProps, PropsWithChildren {
  filterName?: string | null
  /** The whole selection as it would be with the sheet's choice. */
  edited: FilterSelectedValues
  onClearPress(): void
  /** Writes the sheet's choice into the selection. */
  keepChoice(): void
  /** In place of the children. */
  rows?: ReactElement[]
}

export function FiltersModalLayout(props: Props) {
  const {boardType, isUpdateBoardMode = false} = props
  const count = useOrdersCount(props.edited, isUpdateBoardMode)

  const isSubmitted = useRef(false)
  function submit() {
    if (isSubmitted.current) return
    isSubmitted.current = true
    props.keepChoice()
    if (isUpdateBoardMode) void applyQuickFilters({boardType})
    props.onClose()
  }

  return (
    <ScrollingSheetBody
      rows={props.rows}
      header={
        <View style={styles.header}>
          <Typography testID="title_filter_view" font="HeadingS" style={styles.title}>
            {props.filterName}
          </Typography>
          <TextAction testID="reset_button" onPress={props.onClearPress}>
            Сбросить
          </TextAction>
        </View>
      }
      buttons={
        isUpdateBoardMode ? (
          <ShowOrdersButton {...count} testID="apply_quick_filter_button" onPress={submit} />
        ) : (
          <Button onPress={submit}>Применить</Button>
        )
      }
    >
      {props.children}
    </ScrollingSheetBody>
  )
}

const styles = StyleSheet.create({
  header: {flexDirection: 'row', alignItems: 'center'},
  title: {flex: 1},
})
