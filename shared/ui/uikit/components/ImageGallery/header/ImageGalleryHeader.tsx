/*
 * Shows the way back, the photo's counter and a button that slides down a menu made of the
 * children. `slideMenu` changes two states together: a shared value that drives the height and the
 * fading on the UI thread, and a React state that mounts the press area and hides the closed menu
 * from screen readers. The menu closes by its own arrow or by a press outside, which lies under
 * the header's block and so leaves its buttons usable.
 */
import {type PropsWithChildren, useState} from 'react'
import {useWindowDimensions, View, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {os} from '~/platform/os'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet} from '../../../theme/createStyleSheet'
import {useStyleSheet} from '../../../theme/useStyleSheet'
import {getLayoutHeight} from '../../../utils/layoutEvents'
import {Typography} from '../../Typography/Typography'
import {PressOutside} from '../PressOutside'
import {HeaderButton} from './HeaderButton'

/**
 * Stands in for the menu's height until its first layout has been reported.
 */
const DEFAULT_MAX_HEIGHT = 500

interface ImageGalleryHeaderProps extends PropsWithChildren {
  /**
   * Counts from 0 and is shown one higher: 1 of a length of 3 reads "2 из 3".
   */
  index: number
  length: number
  onBackPress?: () => void
}

/** The children are the drop-down menu. */
export function ImageGalleryHeader({index, length, onBackPress, children}: ImageGalleryHeaderProps) {
  const styles = useStyleSheet(headerStyles)
  const {height} = useWindowDimensions()
  const hasMenu = Boolean(children)
  const [isOpen, setIsOpen] = useState(false)
  // Runs from 0, closed, to 1, open, with the values in between during the slide.
  const opened = useSharedValue(0)
  // Updated on each layout, so a menu whose content changes gets its new height. 0 means not
  // measured yet.
  const contentHeight = useSharedValue(0)

  // The menu button fades out as the menu unfolds. Without a menu it is transparent and disabled
  // but keeps its place, so that `space-between` leaves the counter in the middle.
  const menuButtonStyle = useAnimatedStyle(() => ({opacity: hasMenu ? 1 - opened.value : 0}))
  // Half open, a menu measured at 180 is 90 high.
  const menuStyle = useAnimatedStyle(() => ({
    height: opened.value * (contentHeight.value || DEFAULT_MAX_HEIGHT),
  }))

  // `isOpen` changes at once while the slide is still running: on closing, the press area is gone
  // before the menu has folded.
  function slideMenu(toOpen: boolean) {
    opened.value = withTiming(toOpen ? 1 : 0)
    setIsOpen(toOpen)
  }
  const closeMenu = () => slideMenu(false)

  return (
    <View>
      {isOpen && <PressOutside top={0} height={height} onPress={closeMenu} />}
      <View style={styles.block}>
        <View style={styles.row}>
          <HeaderButton
            ref={asBackArrow}
            iconName="chevronLeft"
            aria-label="Назад"
            style={styles.button}
            onPress={onBackPress}
          />
          <Typography font="BodyL" color="textInvertedPrimary">{`${index + 1} из ${length}`}</Typography>
          <Animated.View aria-hidden={!hasMenu} style={menuButtonStyle}>
            <HeaderButton
              iconName="dotsHorizontal"
              aria-label="Меню"
              style={styles.button}
              disabled={!hasMenu}
              onPress={() => slideMenu(true)}
            />
          </Animated.View>
        </View>
        <Animated.View aria-hidden={!isOpen} style={[styles.menu, menuStyle]}>
          <View style={styles.menuContent} onLayout={event => contentHeight.set(getLayoutHeight(event))}>
            {children}
            <HeaderButton
              iconName="chevronUp"
              aria-label="Закрыть меню"
              style={styles.closeButton}
              onPress={closeMenu}
            />
          </View>
        </Animated.View>
      </View>
    </View>
  )
}

/**
 * `overflow: 'hidden'` is what makes the menu unfold: its content keeps its full height and is
 * clipped to the animated one. On iOS the block is out of the flow; on Android it takes room and
 * keeps 24 above the row when the top inset is 0.
 */
const headerStyles = createStyleSheet(({theme: {insets, spaces}}) => ({
  block: os.select<ViewStyle>({
    ios: {position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: 'rgba(0, 0, 0, 0.8)'},
    // Besides the inset of the layer around it.
    android: {paddingTop: insets.top || 24},
  }),
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    paddingHorizontal: spaces[3],
    paddingVertical: spaces[1],
  },
  button: {paddingHorizontal: spaces[3], paddingVertical: spaces[1]},
  menu: {overflow: 'hidden'},
  // Out of the flow, or a phone would measure it inside the height of the closed menu.
  menuContent: {position: 'absolute', top: 0, width: '100%'},
  closeButton: {alignSelf: 'flex-end', marginHorizontal: spaces[6], marginVertical: spaces[3]},
}))
