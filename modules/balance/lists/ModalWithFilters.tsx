/*
 * Provides the frame of a sheet, with a title, a place for filters, the content and a closing bar,
 * and a row of chips to put in the filters' place. Neither part remembers which filter is chosen:
 * the caller passes the current key and receives the pressed one. The sheet is visible for as long
 * as it is mounted, so the caller opens it by rendering it and takes it away in `onClosed`.
 */
import {type PropsWithChildren, type ReactNode, useRef} from 'react'
import {ScrollView, View} from 'react-native'
import {
  BottomBar,
  Button,
  Chip,
  createStyleSheet,
  MicroBottomSheetAsModal,
  type MicroBottomSheetRef,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {MODAL_WITH_FILTERS_CLOSE_BUTTON_LOCATOR} from '../locators'

interface Props extends PropsWithChildren {
  title: string
  filtersRow: ReactNode
  /**
   * The caller has to stop rendering the sheet here, since `isVisible` is constantly true.
   */
  onClosed(): void
}

/** A full-height sheet for a list under a row of filters. */
export function ModalWithFilters({title, filtersRow, onClosed, children}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The closing button asks the sheet itself to close through this ref and does not call
  // `onClosed`, which is left to the sheet.
  const sheet = useRef<MicroBottomSheetRef>(null)
  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="fullHeight"
      testID="modal_with_filters"
      onClosed={onClosed}
    >
      <Typography font="HeadingM" style={styles.title}>
        {title}
      </Typography>
      {filtersRow}
      <View style={styles.content}>{children}</View>
      <BottomBar useDivider={false} style={styles.bar}>
        <Button
          testID={MODAL_WITH_FILTERS_CLOSE_BUTTON_LOCATOR}
          variant="secondary"
          onPress={() => sheet.current?.close()}
        >
          Закрыть
        </Button>
      </BottomBar>
    </MicroBottomSheetAsModal>
  )
}

interface FiltersProps<Key> {
  /**
   * Read-only, so that a constant tuple can be passed as well as a computed array. Keys have to be
   * unique, as they also identify the chips to React.
   */
  items: readonly {key: Key; label: string}[]
  currentItemKey: Key
  handleSelectFilter(key: Key): void
}

export function FiltersRow<Key extends string>({
  items,
  currentItemKey,
  handleSelectFilter,
}: FiltersProps<Key>) {
  const styles = useStyleSheet(styleSheet)
  // A scroll view grows to fill a column by default; the plain view around it keeps the row as
  // high as its chips.
  return (
    <View>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {items.map(({key, label}) => (
          <Chip
            key={key}
            testID={`filter_item_${key}`}
            size="m"
            variant={key === currentItemKey ? 'primaryDark' : 'secondary'}
            onPress={() => handleSelectFilter(key)}
          >
            {label}
          </Chip>
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The chips' padding belongs to the scrolled content and not to the row, so chips line up with the
 * title at rest and still scroll up to the screen's edge.
 */
const styleSheet = createStyleSheet(({theme: {colors, grids, spaces}}) => ({
  title: {paddingHorizontal: grids.containerHorizontalContent},
  chips: {gap: spaces[2], paddingVertical: spaces[4], paddingHorizontal: grids.containerHorizontalContent},
  content: {flex: 1},
  bar: {backgroundColor: colors.backgroundPrimary, boxShadow: '0px -7px 24px -12px rgba(24, 24, 24, 0.2)'},
}))
