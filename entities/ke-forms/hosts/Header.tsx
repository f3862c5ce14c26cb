/*
 * Shows the step's label between two folding panels, the menu above and the stepper below, and
 * tells the page how much height they take. Both panels measure their content even while folded.
 * Toggling switches the shown height between 0 and the measured one, and the panel's animation and
 * `animatedValue` both follow from that.
 */
import {type PropsWithChildren, useEffect, useState} from 'react'
import {type LayoutChangeEvent, Pressable, StyleSheet, View} from 'react-native'
import Animated, {type SharedValue, useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {statusBar} from '~/platform/statusBar'
import {TOKENS, Typography, useWindowInsets} from '~/shared/ui/uikit'
import {
  Icon24ArrowRight,
  Icon24ChevronDown,
  Icon24ChevronUp,
  Icon24DotsHorizontal,
} from '~/shared/ui/uikit/icons'
import {useKeForm} from '../body/formContext'
import {
  HEADER_CLOSE_BUTTON_LOCATOR,
  HEADER_DOTS_BUTTON_LOCATOR,
  HEADER_MENU_BUTTON_LOCATOR,
} from '../locators'
import {isRegistration} from './BackButtonHandler'
import {Stepper} from './Stepper'

/**
 * `animatedValue` jumps straight to its target, so whatever moves along with the panels needs this
 * same timing to keep in step.
 */
export const PANEL_TIMING = {duration: 300}

const HEADER_HEIGHT = 72
const TOP_MARGIN_CONTENT = 20
const USUAL_STATUS_BAR_HEIGHT = 24
const INK = TOKENS.colors.g500

/** The step's name over a page, with the stepper under it and a menu above it. `animatedValue` is told what they add. */
export function Header({animatedValue}: {animatedValue: SharedValue<number>}) {
  const {data, type, changeCluster, onCloseForm} = useKeForm()
  const {stepperLabel, hideStepper, clusters} = data ?? {}
  const menu = usePanel()
  const stepper = usePanel()
  const insets = useWindowInsets()
  // An iPhone tells no height of its bar.
  const barHeight = statusBar.height() ?? Math.max(insets.top, USUAL_STATUS_BAR_HEIGHT)

  const hasMenu = !isRegistration(type)
  // Only a registration can be empty, since any other form has the menu. It then keeps a plain
  // spacer under the status bar.
  const isEmpty = !hasMenu && !stepperLabel && !clusters?.length
  // With a menu of 84 and a stepper of 200 both open this is 284; folding the menu leaves 200.
  const offset = isEmpty ? 0 : menu.shownHeight + stepper.shownHeight
  // Set in an effect, because a shared value must not be written during render.
  useEffect(() => animatedValue.set(offset), [animatedValue, offset])

  // Has to stay below the hooks, whose order may not change between renders.
  if (isEmpty) return <View style={{height: barHeight + 24}} />

  const Chevron = stepper.isOpen ? Icon24ChevronUp : Icon24ChevronDown
  const MenuIcon = menu.isOpen ? Icon24ChevronUp : Icon24DotsHorizontal
  // `hideStepper` turns the label into plain text: no press, no chevron, no error dot. Otherwise
  // the dot appears as soon as one cluster has an error.
  return (
    <View style={{paddingTop: barHeight}}>
      {hasMenu && (
        <Panel panel={menu} edge="bottom">
          <Pressable
            role="button"
            testID={HEADER_CLOSE_BUTTON_LOCATOR}
            style={styles.closeItem}
            onPress={onCloseForm}
          >
            <Typography font="BodyL" color="g500">
              Закрыть
            </Typography>
            <View style={styles.iconBox}>
              <Icon24ArrowRight color={INK} />
            </View>
          </Pressable>
        </Panel>
      )}

      <View style={styles.row}>
        <Pressable
          testID={hideStepper ? undefined : HEADER_MENU_BUTTON_LOCATOR}
          disabled={!!hideStepper}
          style={styles.label}
          onPress={stepper.toggle}
        >
          <Typography font="BodyLSemiBold" color="g500" style={styles.labelText}>
            {stepperLabel}
          </Typography>
          <View style={styles.iconBox}>
            {!hideStepper && data && <Chevron color={INK} />}
            {!hideStepper && clusters?.some(({isError}) => isError) && (
              <View testID="header_error_dot" style={styles.errorDot} />
            )}
          </View>
        </Pressable>
        {hasMenu && (
          <Pressable
            role="button"
            aria-label="Меню"
            testID={HEADER_DOTS_BUTTON_LOCATOR}
            style={styles.iconBox}
            onPress={menu.toggle}
          >
            <MenuIcon color={INK} />
          </Pressable>
        )}
      </View>

      <Panel panel={stepper} edge="top">
        {!!clusters?.length && (
          <Stepper clusters={clusters} changeCluster={changeCluster} onClose={stepper.toggle} />
        )}
      </Panel>
    </View>
  )
}

/**
 * Holds a panel's two facts, whether it is open and how high its content is. If the content grows
 * while the panel is open, the shown height follows.
 */
function usePanel() {
  const [isOpen, setIsOpen] = useState(false)
  const [height, setHeight] = useState(0)
  return {
    isOpen,
    shownHeight: isOpen ? height : 0,
    // A panel that measures 0, such as the stepper without clusters, does not open, so the chevron
    // never points at nothing.
    toggle: () => setIsOpen(height > 0 && !isOpen),
    // Rounding keeps tiny layout differences from starting a render and an animation: 83.6 and
    // 84.2 both give 84.
    measure: ({nativeEvent}: LayoutChangeEvent) => setHeight(Math.round(nativeEvent.layout.height)),
  }
}

interface PanelProps extends PropsWithChildren {
  panel: ReturnType<typeof usePanel>
  /** The content keeps to this edge while the panel unfolds. */
  edge: 'top' | 'bottom'
}

/**
 * The content is positioned absolutely, so it is laid out at its full height even inside a box of
 * height 0. In the normal flow the folded box could squeeze it and spoil the measurement.
 */
function Panel({panel: {isOpen, shownHeight, measure}, edge, children}: PanelProps) {
  const unfold = useAnimatedStyle(() => ({
    height: withTiming(shownHeight, PANEL_TIMING),
    opacity: withTiming(isOpen ? 1 : 0, PANEL_TIMING),
  }))
  // Folded content stays mounted and is merely clipped, so it has to be hidden from screen readers
  // separately.
  return (
    <Animated.View aria-hidden={!isOpen} style={[styles.panel, unfold]}>
      <View style={[styles.panelContent, {[edge]: 0}]} onLayout={measure}>
        {children}
      </View>
    </Animated.View>
  )
}

/**
 * `left` and `right` give the absolute content the panel's full width, which the measured height
 * depends on where text wraps. `errorDot` is placed against the corner of its `iconBox`.
 */
const styles = StyleSheet.create({
  panel: {overflow: 'hidden'},
  panelContent: {position: 'absolute', left: 0, right: 0},
  closeItem: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    marginTop: TOP_MARGIN_CONTENT,
    marginHorizontal: 24,
  },
  row: {
    minHeight: HEADER_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
    paddingHorizontal: 24,
  },
  label: {flexShrink: 1, flexDirection: 'row', alignItems: 'center'},
  labelText: {flexShrink: 1},
  iconBox: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
  errorDot: {
    position: 'absolute',
    top: 8,
    right: 8,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: TOKENS.colors.error500,
  },
})
