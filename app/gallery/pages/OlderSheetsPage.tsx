/*
 * Shows the uikit-rke modals, bottom sheet and spinner, opened by buttons, plus a deprecated
 * snapping sheet drawn inline in a fixed-height box. One state value names the overlay that is
 * open, and each overlay compares it with its own label, so two of them can't be visible together.
 * Their close handlers share one function that resets the value to undefined. The deprecated sheet
 * stands apart and keeps its snap index in a second state.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  BottomSheet,
  BottomSheetDeprecated,
  BottomSheetDeprecatedFlatList,
  ModalActivitiInticator,
  ModalShutter,
  ModalShutterContainerHeight,
  NativeButton,
  R,
  Text,
} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Specimen} from '../Specimen'

/**
 * place counts from 0, so the labels run from 1 to 40. They are distinct, which lets the long
 * modal use a label as its own key.
 */
const ORDERS = Array.from({length: 40}, (_, place) => `Заказ ${place + 1}`)
/**
 * Each label is a button's text, its React key and the value that an overlay compares with. The
 * const assertion makes them a literal union that types the state, so renaming one here without
 * its comparison below is a compile error.
 */
const KINDS = ['Короткая', 'Длинная', 'Без заголовка', 'Выбор'] as const
/**
 * Index 0 is the 100 stop and index 1 the 380 one; both are lower than the 420 height of the box
 * around the sheet.
 */
const SNAP_POINTS = [100, 380]

export default function OlderSheetsPage() {
  const [shown, setShown] = useState<(typeof KINDS)[number] | 'spinner'>()
  const [index, setIndex] = useState(0)
  const close = () => setShown(undefined)

  // The spinner gets no close handler, so a timer takes it down two seconds after the press.
  function spin() {
    setShown('spinner')
    setTimeout(close, 2000)
  }

  return (
    <>
      <Specimen title="ModalShutter, BottomSheet, ModalActivitiInticator" inRow>
        {KINDS.map(kind => (
          <NativeButton key={kind} text={kind} secondary onPress={() => setShown(kind)} />
        ))}
        <NativeButton text="Ожидание" secondary onPress={spin} />
      </Specimen>
      <ModalShutter isVisible={shown === 'Короткая'} onClose={close} title="Оплата откликов">
        <Text style={styles.row}>Деньги списываются с баланса, когда вы откликаетесь.</Text>
      </ModalShutter>
      <ModalShutter
        isVisible={shown === 'Длинная'}
        onClose={close}
        title="Все заказы"
        height={ModalShutterContainerHeight.COMPACT}
        footer={<NativeButton text="Понятно" style={styles.footer} onPress={close} />}
      >
        {ORDERS.map(order => (
          <Text key={order} style={styles.row}>
            {order}
          </Text>
        ))}
      </ModalShutter>
      <ModalShutter
        isVisible={shown === 'Без заголовка'}
        onClose={close}
        headerWithDash
        scrollEnabled={false}
      >
        <Text style={styles.row}>Потяните вниз, чтобы закрыть.</Text>
      </ModalShutter>
      <BottomSheet
        isVisible={shown === 'Выбор'}
        onCancel={close}
        destructiveItemIndex={1}
        items={[
          {title: 'Сделать фото', icon: R.images.camera, onPress: close},
          {title: 'Удалить', icon: R.images.icTrash, textColor: COLORS.error500, onPress: close},
        ]}
      />
      <ModalActivitiInticator loading={shown === 'spinner'} />
      <Specimen title="BottomSheetDeprecated">
        <View style={styles.map}>
          <BottomSheetDeprecated
            snapPoints={SNAP_POINTS}
            index={index}
            onIndexChange={setIndex}
            disableStickToNearestSnap
          >
            <Text bold style={styles.row}>
              {index === 0 ? 'Свёрнута' : 'Раскрыта'}
            </Text>
            <BottomSheetDeprecatedFlatList
              testID="map_orders"
              data={ORDERS}
              renderItem={({item}) => <Text style={styles.row}>{item}</Text>}
            />
          </BottomSheetDeprecated>
        </View>
      </Specimen>
    </>
  )
}

const styles = StyleSheet.create({
  row: {padding: 12},
  footer: {flex: 1, marginHorizontal: 12},
  map: {height: 420, borderWidth: 1, borderColor: COLORS.g280, backgroundColor: COLORS.success100},
})
