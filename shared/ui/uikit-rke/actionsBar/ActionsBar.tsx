/*
 * Lays out a decline and an accept button in one row, either of which may be left out. The row
 * sits on a fading gradient or a plain view, and that in turn in a measured wrapper. Keyboard
 * avoidance goes around the whole bar only when it is wanted and nothing above has already dealt
 * with the keyboard.
 */
import {type RefObject, useRef} from 'react'
import {type LayoutChangeEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import {Gradient} from '~/platform/gradient'
import {useTaken} from '~/shared/ui/uikit/insets/InsetsTaken'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {KeyboardAvoidingView} from '../layout/KeyboardAvoidingView'
import {AcceptButton, type AcceptConfig} from './AcceptButton'
import {actionsBarStyles} from './actionsBarStyles'
import {DeclineButton, type DeclineConfig} from './DeclineButton'

const ACCEPT_BUTTON_LOCATOR = 'accept_button'
/**
 * White throughout, from fully transparent to 80% opaque (cc is 204 of 255), so that content fades
 * out behind the buttons.
 */
const FADE_TO_WHITE = ['#ffffff00', '#ffffffcc'] as const

interface Props {
  acceptConfig?: AcceptConfig
  declineConfig?: DeclineConfig
  wrapperStyles?: StyleProp<ViewStyle>
  containerStyles?: StyleProp<ViewStyle>
  isGradientEnabled?: boolean
  isSafeAreaEnabled?: boolean
  /**
   * The ref comes along so that the receiver can measure the row itself, beyond what the event
   * tells.
   */
  onLayout?: (event: LayoutChangeEvent, row: RefObject<View | null>) => void
  /** Of the accept button. */
  testId?: string
  keyboardVerticalOffset?: number
  /** False in a sheet without a field. */
  avoidsKeyboard?: boolean
}

/** One or two buttons at the foot of a form, kept above the keyboard. */
export function ActionsBar(props: Props) {
  const {
    acceptConfig,
    declineConfig,
    isGradientEnabled = true,
    isSafeAreaEnabled = true,
    avoidsKeyboard = true,
    testId = ACCEPT_BUTTON_LOCATOR,
  } = props
  const styles = useStyleSheet(actionsBarStyles)
  const row = useRef<View>(null)
  const isAboveKeyboard = useTaken().keyboard

  // One set of props serves both the gradient and the plain view, so the two cannot drift apart in
  // padding or content.
  const container = {
    style: [styles.container, isSafeAreaEnabled && styles.safeArea, props.containerStyles],
    children: (
      <>
        {declineConfig && <DeclineButton {...declineConfig} />}
        {acceptConfig && <AcceptButton config={acceptConfig} isAlone={!declineConfig} testID={testId} />}
      </>
    ),
  }
  const bar = (
    <View
      ref={row}
      style={[styles.wrapper, props.wrapperStyles]}
      onLayout={event => props.onLayout?.(event, row)}
    >
      {isGradientEnabled ? <Gradient colors={FADE_TO_WHITE} {...container} /> : <View {...container} />}
    </View>
  )
  // A second avoiding view inside a parent that already makes room for the keyboard would lift the
  // bar twice.
  if (!avoidsKeyboard || isAboveKeyboard) return bar
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={props.keyboardVerticalOffset}>
      {bar}
    </KeyboardAvoidingView>
  )
}
