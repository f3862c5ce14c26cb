/*
 * Draws the bar that lies over the top of an order's screen. Two flags from the parent each drive
 * a progress between 0 and 1: one slides the title and the status into place, the other fades in a
 * background layer with a shadow. The animated styles read these values, so the motion needs no
 * rendering of its own. The buttons only pass presses on to the parent.
 */
import {A11LABEL_BACK, IconContainer} from '@vandro/rke-navigation'
import {upperFirst} from '@vandro/utils'
import {useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronLeft, Icon24DotsHorizontalSolid} from '~/shared/ui/uikit/icons'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import type {OrderStatusLine} from '../actions/actionButtons'
import {DOTS_MENU_LOCATOR} from '../locators'

/**
 * The distance has to push both lines out of the clipped title area, or a hidden title would peep
 * in from below.
 */
const TITLE_SLIDE = {distance: 50, duration: 150}
const LIFT_MS = 100

/** The bar has room for two lines of this size. */
const ofBar = {numberOfLines: 1, maxFontSizeMultiplier: 1.1}

interface Props {
  title?: string
  /**
   * Drawn above the title in its own colour; without it the title stands alone.
   */
  status?: OrderStatusLine
  /** The card's own title has scrolled away. */
  isTitleShown: boolean
  /** Some of the card lies under the bar. */
  isElementTouchedByNavBar: boolean
  /**
   * False removes the dots button altogether, and the title area takes its width.
   */
  isOptionsVisible: boolean
  onOptionsPress(): void
  onGoBack(): void
}

/** Blends into the screen until the card scrolls under it. */
export function OrderNavBar({title = '', status, isTitleShown, isElementTouchedByNavBar, ...props}: Props) {
  const styles = useStyleSheet(styleSheet)
  const titleProgress = useProgress(isTitleShown, TITLE_SLIDE.duration)
  const liftProgress = useProgress(isElementTouchedByNavBar, LIFT_MS)
  // A progress of 0 puts the title 50 lower, 0.5 puts it 25 lower and 1 puts it in place.
  const slide = useAnimatedStyle(() => ({
    transform: [{translateY: (1 - titleProgress.value) * TITLE_SLIDE.distance}],
  }))
  // Only the layer behind the row fades; the buttons stay fully visible.
  const lift = useAnimatedStyle(() => ({opacity: liftProgress.value}))

  return (
    <View style={styles.bar}>
      {/* Android's own shadow comes only with the title. */}
      <Animated.View style={[styles.lifted, {elevation: isTitleShown ? 1 : 0}, lift]} />
      <View style={styles.row}>
        <IconContainer
          ref={asBackArrow}
          testID="back_button"
          accessibilityRole="button"
          accessibilityLabel={A11LABEL_BACK}
          onPress={props.onGoBack}
        >
          <Icon24ChevronLeft />
        </IconContainer>
        <View style={styles.titleArea} aria-hidden={!isTitleShown}>
          <Animated.View testID="order_bar_title" style={slide}>
            {status && (
              <Typography {...ofBar} font="BodyS" color="inherit" style={{color: status.color}}>
                {status.title}
              </Typography>
            )}
            <Typography {...ofBar} font="HeadingXS">
              {upperFirst(title)}
            </Typography>
          </Animated.View>
        </View>
        {props.isOptionsVisible && (
          <IconContainer
            testID={DOTS_MENU_LOCATOR}
            accessibilityRole="button"
            accessibilityLabel="Действия"
            onPress={props.onOptionsPress}
          >
            <Icon24DotsHorizontalSolid />
          </IconContainer>
        )}
      </View>
    </View>
  )
}

/**
 * Gives a shared value that follows a flag: 1 when on, 0 when off, moving between them over the
 * duration.
 */
function useProgress(isOn: boolean, duration: number) {
  // Starting at the flag's present value lets a bar mounted with its title shown appear at once,
  // without a slide. Later renders ignore this argument, and the effect below takes over.
  const progress = useSharedValue(isOn ? 1 : 0)
  // A new timing replaces the one under way and starts from the value reached so far, so a quick
  // scroll up and down doesn't make the title jump.
  useEffect(() => progress.set(withTiming(isOn ? 1 : 0, {duration})), [progress, isOn, duration])
  return progress
}

/**
 * The absolute position takes the bar out of the layout, which lets the card scroll beneath it;
 * the top inset keeps the row clear of the status bar. The title area must go on hiding its
 * overflow, since that is what conceals the lowered title.
 */
const styleSheet = createStyleSheet(({theme: {colors, insets, shadows, spaces}}) => ({
  bar: {
    position: 'absolute',
    zIndex: 10,
    top: 0,
    width: '100%',
    paddingTop: insets.top,
    paddingBottom: 2,
    backgroundColor: colors.g200,
  },
  // Colour and shadow fade in as one layer: a phone can't fade a box shadow by itself.
  lifted: {...StyleSheet.absoluteFill, ...shadows.cardM, backgroundColor: colors.g100},
  row: {
    height: CONSTRAINTS.NAVIGATION_BAR_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 2,
  },
  titleArea: {
    flex: 1,
    height: '100%',
    justifyContent: 'center',
    marginLeft: spaces[2],
    marginRight: spaces[4],
    overflow: 'hidden',
  },
}))
