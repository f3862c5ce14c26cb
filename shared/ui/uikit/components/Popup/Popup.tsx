import type {ReactNode} from 'react'
import {type ModalProps, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {os} from '~/platform/os'
import {InsetsOfWindow} from '../../insets/InsetsTaken'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'
import {TouchableWithoutFeedbackGesture} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'
import {TransparentModal} from '../TransparentModal/TransparentModal'
import {Typography} from '../Typography/Typography'
import {usePopupSlide} from './usePopupSlide'

export interface PopupProps extends Omit<ModalProps, 'children' | 'style'> {
  visible: boolean
  /** A tap beside the card, or the back button. The popup stays until `visible` is turned off. */
  onClose: () => void
  title?: ReactNode
  subtitle?: ReactNode
  image?: ReactNode
  buttons?: ReactNode
  /** Joins the card to the bottom and the sides of the screen. */
  fullScreen?: boolean
  /** The card's bottom padding. True: that of the phone's own bar, which Android takes anyway. */
  insetsBottom?: number | true
  style?: StyleProp<ViewStyle>
}

/** A dialog that slides up from the bottom edge. */
export const Popup = (props: PopupProps) => (
  <InsetsOfWindow>
    <Card {...props} />
  </InsetsOfWindow>
)

function Card({
  visible,
  onClose,
  title,
  subtitle,
  image,
  buttons,
  fullScreen,
  insetsBottom,
  style,
  ...modalProps
}: PopupProps) {
  const styles = useStyleSheet(styleSheet)
  const {bottom} = useTheme().insets
  const {modalIsVisible, slide} = usePopupSlide(visible)
  const usual = os.select({android: bottom, ios: undefined})
  const paddingBottom = insetsBottom === true ? bottom : (insetsBottom ?? usual)
  // Without the event, which an owner's function might take for an argument of its own.
  const close = () => onClose()

  return (
    <TransparentModal visible={modalIsVisible} animationType="fade" onRequestClose={close} {...modalProps}>
      <TouchableWithoutFeedbackGesture
        testID="popupOverlay"
        style={[StyleSheet.absoluteFill, styles.overlay]}
        onPress={close}
      />
      <Animated.View
        testID="popupContainer"
        style={[
          styles.card,
          style,
          fullScreen && styles.joined,
          paddingBottom !== undefined && {paddingBottom},
          slide,
        ]}
      >
        {!!image && <View style={styles.image}>{image}</View>}
        {!!title && <Typography font="HeadingM">{title}</Typography>}
        {!!subtitle && <Typography font="BodyL">{subtitle}</Typography>}
        {!!buttons && <View style={styles.buttons}>{buttons}</View>}
      </Animated.View>
    </TransparentModal>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces, radii, INTERNAL_highlightStyle}}) => ({
  overlay: {backgroundColor: changeRgbaAlpha(colors.g500, 0.3)},
  card: {
    position: 'absolute',
    left: spaces[2],
    right: spaces[2],
    bottom: spaces[2],
    padding: spaces[6],
    gap: spaces[3],
    borderRadius: radii.xxl,
    backgroundColor: colors.backgroundPrimary,
    ...INTERNAL_highlightStyle,
  },
  joined: {left: 0, right: 0, bottom: 0, borderBottomLeftRadius: 0, borderBottomRightRadius: 0},
  image: {marginBottom: spaces[3]},
  buttons: {marginTop: spaces[3]},
}))
