// No screen reaches this, only the gallery.
import {usePersistCallback} from '@vandro/hooks'
import {IS_IOS} from '@vandro/utils-rn'
import {useEffect} from 'react'
import {Image, type ImageSourcePropType, StyleSheet} from 'react-native'
import {actionSheet} from '~/platform/actionSheet'
import {BottomFrame} from '~/shared/ui/uikit/insets/BottomFrame'
import {COLORS} from '../colors/COLORS'
import {INDENTS} from '../styles/INDENTS'
import {Text} from '../text/Text'
import {NativeTouchable} from '../touchables/NativeTouchable'
import {BottomModal} from './BottomModal'

export interface BottomSheetItem {
  /** No two alike in one sheet. */
  title: string
  onPress?: () => void
  /** Android only, as is the colour. */
  icon?: ImageSourcePropType
  textColor?: string
}

interface Props {
  /** The sheet never changes it. On iOS it opens each time this turns true. */
  isVisible: boolean
  items: BottomSheetItem[]
  onCancel?: () => void
  /** iOS only. */
  destructiveItemIndex?: number
}

/** A list of choices: the system's own on iOS, rows at the bottom of the screen on Android. */
export const BottomSheet = IS_IOS ? SystemChoices : ChoiceRows

function SystemChoices({isVisible, items, onCancel, destructiveItemIndex}: Props) {
  const show = usePersistCallback(() => {
    const choices = [...items, {title: 'Закрыть', onPress: onCancel}]
    const options = choices.map(({title}) => title)
    actionSheet.show({options, destructiveIndex: destructiveItemIndex, cancelIndex: items.length}, index => {
      if (index !== undefined) choices[index]?.onPress?.()
    })
  })
  useEffect(() => {
    if (isVisible) show()
  }, [isVisible, show])
  return null
}

function ChoiceRows({isVisible, items, onCancel}: Props) {
  return (
    <BottomModal isVisible={isVisible} onClose={onCancel}>
      <BottomFrame style={styles.container}>
        {items.map(({title, onPress, icon, textColor}) => (
          <NativeTouchable key={title} style={styles.itemContainer} onPress={() => onPress?.()}>
            {icon ? <Image source={icon} style={styles.itemIcon} /> : null}
            <Text textColor={textColor}>{title}</Text>
          </NativeTouchable>
        ))}
      </BottomFrame>
    </BottomModal>
  )
}

const styles = StyleSheet.create({
  container: {flexShrink: 1, backgroundColor: 'white', paddingVertical: INDENTS.NEW_PADDING_HALVED},
  itemContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: COLORS.g100,
    paddingVertical: INDENTS.NEW_SMALL_PADDING,
    paddingHorizontal: INDENTS.NEW_PADDING,
  },
  itemIcon: {width: 20, height: 20, marginRight: 36},
})
