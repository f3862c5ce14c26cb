import LibrarySheet, {type BottomSheetProps as LibrarySheetProps} from '@gorhom/bottom-sheet'
import type {Ref} from 'react'
import {type MeasuredHeights, SharedHeights} from './SharedHeights'

export type BottomSheetRef = LibrarySheet

export interface BottomSheetProps extends LibrarySheetProps, MeasuredHeights {
  ref?: Ref<BottomSheetRef>
}

/** The library's sheet. Given snap points, it adds none of its own for the height of its content. */
export function BottomSheet({handleHeight, contentHeight, children, ...sheetProps}: BottomSheetProps) {
  return (
    <LibrarySheet enableDynamicSizing={!sheetProps.snapPoints} {...sheetProps}>
      <SharedHeights handleHeight={handleHeight} contentHeight={contentHeight} />
      {children}
    </LibrarySheet>
  )
}
