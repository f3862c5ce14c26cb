/*
 * Shows the buttons and touchables of uikit-rke in their variants: sizes, disabled and loading
 * states, the floating button and the bottom actions. Most samples are static. Two are wired
 * together by hand: a render function passes press events on to ScaleOnPress, and a ref lets a
 * button shake the Shaker around it.
 */
import {noop} from '@vandro/utils'
import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  ActionsBar,
  AddFab,
  Badge,
  HeaderBackButton,
  NativeButton,
  NativeTouchable,
  NavigationButton,
  R,
  RoundedNativeTouchable,
  ScaleOnPress,
  Shaker,
  type ShakerHandle,
  Text,
} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {Specimen} from '../Specimen'

export default function OlderButtonsPage() {
  // Shaking is a command given through the handle, not a prop, so no render is involved. The
  // handle is null until the Shaker mounts, hence the optional call.
  const shaker = useRef<ShakerHandle>(null)
  // ScaleOnPress does not listen for touches itself here: it hands out onPressIn and onPressOut,
  // and the inner touchable must attach both, or the scaling would miss the start or the end of a
  // press. The action bars stand in a plain View after their Specimen, which supplies just the
  // title.
  return (
    <>
      <Specimen title="NativeButton" inRow>
        <NativeButton text="Сохранить" />
        <NativeButton text="Жирная" bold />
        <NativeButton text="Вторая" secondary />
        <NativeButton text="Плоская" type="flat" />
        <NativeButton text="Недоступна" disabled />
        <NativeButton text="Отправить" isLoading />
        <NativeButton text="Маленькая" size="SMALL" />
        <NativeButton text="Большая" size="LARGE" withHorizontalPadding />
        <NativeButton text="Во всю ширину" stretch />
      </Specimen>
      <Specimen title="RoundedNativeTouchable, ScaleOnPress, Shaker" inRow>
        <RoundedNativeTouchable containerStyle={styles.pill} style={styles.padded}>
          <Text>Скруглённая</Text>
        </RoundedNativeTouchable>
        <ScaleOnPress
          renderChildren={(onPressIn, onPressOut) => (
            <NativeTouchable
              style={[styles.pill, styles.padded]}
              onPressIn={onPressIn}
              onPressOut={onPressOut}
            >
              <Text>Сжимается</Text>
            </NativeTouchable>
          )}
        />
        <Shaker ref={shaker}>
          <NativeButton text="Потрясти" secondary onPress={() => shaker.current?.animateShake()} />
        </Shaker>
      </Specimen>
      <Specimen title="HeaderBackButton, NavigationButton" inRow>
        <HeaderBackButton />
        <NavigationButton label="Отмена" />
        <NavigationButton label="Готово" bold />
      </Specimen>
      <Specimen title="AddFab">
        <View style={styles.list}>
          <AddFab accessibilityLabel="Добавить" onPress={noop} />
        </View>
      </Specimen>
      <Specimen title="ActionsBar" />
      <View>
        <ActionsBar acceptConfig={{title: 'Откликнуться'}} />
        <ActionsBar
          declineConfig={{title: 'Позже', size: 'LARGE'}}
          acceptConfig={{title: 'Сохранить', size: 'LARGE', badge: <Badge badgeValue={2} />}}
        />
        <ActionsBar
          declineConfig={{icon: R.images.icClose}}
          acceptConfig={{title: 'Оплатить', isLoading: true, buttonDisabled: true}}
        />
      </View>
    </>
  )
}

/**
 * The pill and the padding are separate because RoundedNativeTouchable takes them through
 * different props, containerStyle and style, while NativeTouchable gets both in one array.
 */
const styles = StyleSheet.create({
  pill: {borderRadius: 22, backgroundColor: COLORS.blue100},
  padded: {padding: 12},
  list: {height: 120, backgroundColor: COLORS.g200},
})
