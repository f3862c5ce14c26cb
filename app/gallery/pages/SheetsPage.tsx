/*
 * Shows modal bottom sheets with different settings, lists that scroll inside them, and bottom
 * menus. A helper builds a button with its sheet from a title, some props and content, so each
 * specimen spells out just what sets it apart. Visibility lives in Opener: its flag goes into the
 * sheet, and the sheet's onClosed is wired to hide. Content can also ask the sheet to close
 * through context, with no callback handed down to it.
 */
import {getCDNUrl} from '@vandro/utils/cdn'
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {BottomMenu, MenuItemIcon} from '~/shared/ui/uikit/components/BottomMenu'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {Image} from '~/shared/ui/uikit/components/Image/Image'
import {Input} from '~/shared/ui/uikit/components/Input/Input'
import {TextRow} from '~/shared/ui/uikit/components/TextRow/TextRow'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {
  MicroBottomSheetAsModal,
  type MicroBottomSheetAsModalProps,
  MicroBottomSheetFlashList,
  MicroBottomSheetFlatList,
  MicroBottomSheetSectionList,
  MicroBottomSheetVirtualizedList,
  useMicroBottomSheetContext,
} from '~/shared/ui/uikit/exports/overlays'
import {Icon24Camera, Icon24Image} from '~/shared/ui/uikit/icons'
import {Opener} from '../Opener'
import {Specimen} from '../Specimen'

/**
 * The 60 labels are distinct, and the code relies on it: they serve as list keys and, in the long
 * menu, as item ids.
 */
const ORDERS = Array.from({length: 60}, (_, index) => `Заказ № ${index + 1}`)

/**
 * Spread into each kind of list, which then adds its data in the form it needs. FlatList and
 * FlashList take the array, SectionList takes it wrapped in one section, and VirtualizedList also
 * needs getItem and getItemCount, because it assumes nothing about the shape of its data.
 */
const listProps = {
  testID: 'sheet_list',
  keyExtractor: (order: string) => order,
  renderItem: ({item}: {item: string}) => <TextRow style={styles.text}>{item}</TextRow>,
}

/**
 * A plain function called during render, not a component, so it must not use hooks itself. props
 * is spread last and can override what stands before it; passing isVisible or onClosed there would
 * cut the sheet off from Opener's flag. An empty object leaves the sheet on its own defaults.
 */
const sheet = (title: string, props: Partial<MicroBottomSheetAsModalProps>, content: ReactNode) => (
  <Opener title={title}>
    {(isShown, hide) => (
      <MicroBottomSheetAsModal testID="sheet" isVisible={isShown} onClosed={hide} {...props}>
        {content}
      </MicroBottomSheetAsModal>
    )}
  </Opener>
)

/**
 * Has to be rendered inside a sheet, because close comes from that sheet's context. The button
 * doesn't touch Opener's flag, which is tied to onClosed.
 */
function Notice({children}: {children?: ReactNode}) {
  const {close} = useMicroBottomSheetContext()
  return (
    <View style={[styles.text, styles.notice]}>
      <Typography font="HeadingM">Отклик отправлен</Typography>
      <Typography font="BodyL">Клиент увидит его и сможет написать вам в чат.</Typography>
      {children}
      <Button onPress={close}>Понятно</Button>
    </View>
  )
}

/**
 * Most fitted sheets add one setting to the shared object: the system window case, for example,
 * ends up with type 'contentHeight' and modalMode 'modal'. The list sheets pass no type, so their
 * height is left to the default. In both menus the items call hide themselves, as does the cancel
 * button of the first.
 */
export default function SheetsPage() {
  // Without the const assertion, type would widen to string and no longer be the literal
  // 'contentHeight' when spread into the sheet's props.
  const fitted = {type: 'contentHeight'} as const
  // One element used in two sheets. An element is just a description, so each place mounts its own
  // Input with its own state.
  const field = <Input label="Цена, ₽" />
  return (
    <>
      <Specimen title="MicroBottomSheet">
        {sheet('По содержимому', fitted, <Notice>{field}</Notice>)}
        {sheet('Во всю высоту', {}, <Notice />)}
        {sheet('Весь экран', {type: 'screen'}, <Notice />)}
        {sheet('В системном окне', {...fitted, modalMode: 'modal'}, <Notice />)}
        {sheet('Сразу открыта', {...fitted, initiallyOpened: true}, <Notice />)}
        {sheet('Только за ручку', {...fitted, enableContentPanningGesture: false}, <Notice />)}
        {sheet('С отступом клавиатуры', {keyboardHandlingEnabled: true}, <Notice>{field}</Notice>)}
        {sheet(
          'С картинкой',
          {...fitted, transparentHandle: true},
          <>
            <Image source={{uri: getCDNUrl('photos/walls-1-w620.jpg')}} style={styles.picture} />
            <Notice />
          </>,
        )}
      </Specimen>
      <Specimen title="Lists in a sheet">
        {sheet('FlatList', {}, <MicroBottomSheetFlatList {...listProps} data={ORDERS} />)}
        {sheet(
          'Список, только за ручку',
          {enableContentPanningGesture: false},
          <MicroBottomSheetFlatList {...listProps} data={ORDERS} />,
        )}
        {sheet('FlashList', {}, <MicroBottomSheetFlashList {...listProps} data={ORDERS} />)}
        {sheet('SectionList', {}, <MicroBottomSheetSectionList {...listProps} sections={[{data: ORDERS}]} />)}
        {sheet(
          'VirtualizedList',
          {},
          <MicroBottomSheetVirtualizedList
            {...listProps}
            data={ORDERS}
            getItemCount={() => ORDERS.length}
            getItem={(orders, index) => orders[index]}
          />,
        )}
      </Specimen>
      <Specimen title="BottomMenu">
        <Opener title="Меню">
          {(isShown, hide) => (
            <BottomMenu
              isVisible={isShown}
              title="Добавить фото"
              items={[
                {
                  id: 1,
                  title: 'Выбрать из галереи',
                  leftComponent: <MenuItemIcon as={Icon24Image} />,
                  onPress: hide,
                },
                {
                  id: 2,
                  title: 'Сделать снимок',
                  leftComponent: <MenuItemIcon as={Icon24Camera} />,
                  onPress: hide,
                },
              ]}
              bottomComponent={
                <Button variant="secondary" onPress={hide}>
                  Отмена
                </Button>
              }
              onClose={hide}
            />
          )}
        </Opener>
        <Opener title="Длинный список действий">
          {(isShown, hide) => (
            <BottomMenu
              isVisible={isShown}
              items={ORDERS.map(title => ({id: title, title, onPress: hide}))}
              onClose={hide}
            />
          )}
        </Opener>
      </Specimen>
    </>
  )
}

/**
 * The picture is loaded by address, so its height has to be set here; React Native won't take it
 * from the file.
 */
const styles = StyleSheet.create({
  text: {paddingHorizontal: 24},
  notice: {gap: 16, paddingBottom: 24},
  picture: {height: 200, marginBottom: 16},
})
