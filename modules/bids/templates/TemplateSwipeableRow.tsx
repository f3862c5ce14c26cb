import {useWriteOnce} from '@vandro/hooks'
import {memo, useRef, useState} from 'react'
import {Image, Pressable, StyleSheet, View} from 'react-native'
import Swipeable, {type SwipeableMethods} from 'react-native-gesture-handler/ReanimatedSwipeable'
import Animated, {
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {dropPress} from '~/platform/touch/dropPress'
import {Divider, NativeTouchable, R, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import type {BidTemplate} from './mobileMethods'

export const BUTTON_WIDTH = 100
export const INITIAL_ROW_HEIGHT = 77

const COLLAPSE = {duration: 150, easing: Easing.bezier(0.42, 0, 1, 1)}

export interface ClosableRow {
  close(): void
}

interface Props {
  template: BidTemplate
  isLast: boolean
  onEdit(template: BidTemplate): void
  /** Tells whether the template is gone. */
  onDelete(template: BidTemplate): Promise<boolean>
  /** A finger is on the row, or it begins to open. */
  onFocused(row: ClosableRow): void
}

/** A tap edits the template; a swipe to the left shows the button that deletes it. */
export const TemplateSwipeableRow = memo(function TemplateSwipeableRow({
  template,
  isLast,
  onEdit,
  onDelete,
  onFocused,
}: Props) {
  const swipeable = useRef<SwipeableMethods>(null)
  const [row] = useState(() => ({close: () => swipeable.current?.close()}))
  const height = useSharedValue(INITIAL_ROW_HEIGHT)
  const collapsing = useAnimatedStyle(() => ({height: height.get()}))

  const [remove] = useWriteOnce(async () => {
    height.set(withTiming(0, COLLAPSE))
    if (await onDelete(template)) return
    row.close()
    height.set(withTiming(INITIAL_ROW_HEIGHT, COLLAPSE))
  })

  function edit() {
    onEdit(template)
    row.close()
  }

  return (
    <Animated.View testID="template_row" style={[styles.row, collapsing]}>
      <Swipeable
        ref={swipeable}
        overshootRight={false}
        rightThreshold={0}
        renderRightActions={progress => <DeleteAction progress={progress} onPress={() => remove()} />}
        onSwipeableOpenStartDrag={() => {
          dropPress()
          onFocused(row)
        }}
        onSwipeableCloseStartDrag={dropPress}
      >
        <View style={styles.front}>
          <NativeTouchable style={styles.texts} onPressIn={() => onFocused(row)} onPress={edit}>
            <Text numberOfLines={1} textColor={COLORS.g500}>
              {template.name}
            </Text>
            <Text numberOfLines={2} textColor={COLORS.g450} style={styles.subtitle}>
              {template.text}
            </Text>
          </NativeTouchable>
          <Divider style={!isLast && styles.indented} />
        </View>
      </Swipeable>
    </Animated.View>
  )
})

function DeleteAction({progress, onPress}: {progress: SharedValue<number>; onPress(): void}) {
  const sliding = useAnimatedStyle(() => ({transform: [{translateX: (1 - progress.get()) * BUTTON_WIDTH}]}))
  return (
    <View style={styles.panel}>
      <Animated.View style={sliding}>
        <Pressable role="button" style={styles.action} onPress={onPress}>
          <Image source={R.images.icDelete} tintColor="white" resizeMode="contain" style={styles.bin} />
          <Text textColor="white">Удалить</Text>
        </Pressable>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {overflow: 'hidden'},
  front: {height: INITIAL_ROW_HEIGHT, justifyContent: 'flex-end', backgroundColor: COLORS.g100},
  texts: {flex: 1, justifyContent: 'center', paddingHorizontal: 16},
  subtitle: {minHeight: 30, marginTop: 4},
  indented: {marginLeft: 16},
  panel: {width: BUTTON_WIDTH, height: INITIAL_ROW_HEIGHT, backgroundColor: COLORS.error500},
  action: {height: INITIAL_ROW_HEIGHT, alignItems: 'center', justifyContent: 'center', gap: 6.5},
  bin: {width: 17, height: 23.5},
})
