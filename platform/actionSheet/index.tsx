import {
  type ActionSheetProviderRef,
  ActionSheetProvider as SheetProvider,
} from '@expo/react-native-action-sheet'
import type {ActionSheet, ActionSheetProvider as Provider} from './contract'

let sheet: ActionSheetProviderRef | null = null

function holdSheet(mounted: ActionSheetProviderRef | null) {
  sheet = mounted
}

export const ActionSheetProvider: Provider = ({children}) => (
  <SheetProvider ref={holdSheet}>{children}</SheetProvider>
)

export const actionSheet: ActionSheet = {
  show({options, cancelIndex, destructiveIndex}, onChoose) {
    if (!sheet) throw new Error('ActionSheetProvider is not mounted')
    sheet.showActionSheetWithOptions(
      {options, cancelButtonIndex: cancelIndex, destructiveButtonIndex: destructiveIndex},
      onChoose,
    )
  },
}
