import {useMount} from '@vandro/hooks'
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {type PropsWithChildren, type ReactNode, useLayoutEffect, useState} from 'react'
import {StyleSheet} from 'react-native'
import {os} from '~/platform/os'
import {
  BottomBar,
  MicroBottomSheetAsModal,
  type MicroBottomSheetAsModalProps,
  MicroBottomSheetScrollView,
  Typography,
  useTheme,
} from '~/shared/ui/uikit'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {MODAL_TITLE_LOCATOR} from '../../locators'
import {ReturnContext} from '../../state/sharedValues'
import {usePlace} from '../../state/stepContext'

interface Props
  extends Pick<MicroBottomSheetAsModalProps, 'ref' | 'isVisible' | 'type' | 'onClosed' | 'children'> {
  topBarContent?: ReactNode
  bottomBarContent?: ReactNode
}

/** While another screen covers a sheet, its elements are gone. Their fields stay until they are back. */
function useFieldsWhileCovered(isVisible: boolean) {
  const {fields} = usePlace()
  const isCovered = useIsScreenCovered(isVisible)
  const [isAway, setIsAway] = useState(false)
  if (isCovered && !isAway) setIsAway(true)
  useLayoutEffect(() => (isAway && isVisible ? fields.holdAll() : undefined), [fields, isAway, isVisible])
  return {isAway, onReturn: () => setIsAway(false)}
}

/** Stands among the elements, and so tells when they are drawn again. */
function Arrival({onArrival}: {onArrival(): void}) {
  useMount(onArrival)
  return null
}

/** The sheet of an element. It is a window of its own, in which the elements still see their form. */
export function ElementModal({topBarContent, bottomBarContent, children, ...sheet}: Props) {
  const {spaces} = useTheme()
  const {isAway, onReturn} = useFieldsWhileCovered(sheet.isVisible)
  const content = (
    <ReturnContext value={isAway}>
      <Arrival onArrival={onReturn} />
      {topBarContent}
      <MicroBottomSheetScrollView contentContainerStyle={{flexGrow: 1, paddingBottom: spaces[3]}}>
        {children}
        {!bottomBarContent && <BottomFrame />}
      </MicroBottomSheetScrollView>
      {!!bottomBarContent && <BottomBar>{bottomBarContent}</BottomBar>}
    </ReturnContext>
  )
  return (
    <MicroBottomSheetAsModal {...sheet} modalMode="modal">
      {sheet.type === 'contentHeight' ? content : <AboveKeyboard>{content}</AboveKeyboard>}
    </MicroBottomSheetAsModal>
  )
}

/** Fills the height that the keyboard leaves. */
export function AboveKeyboard({children}: PropsWithChildren) {
  const {spaces} = useTheme()
  return (
    <KeyboardWrapper behavior="padding" keyboardVerticalOffset={os.select({ios: spaces[4], android: 0})}>
      {children}
    </KeyboardWrapper>
  )
}

export function SheetTitle({children}: PropsWithChildren) {
  return (
    <Typography testID={MODAL_TITLE_LOCATOR} font="HeadingM" style={styles.title}>
      {children}
    </Typography>
  )
}

const styles = StyleSheet.create({title: {paddingVertical: 16, paddingHorizontal: 24}})
