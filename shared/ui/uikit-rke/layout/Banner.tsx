/*
 * Draws a card with a title and, where given, a picture, a caption, up to two buttons and a cross.
 * The variant picks a set of four colours, which the card and its buttons share. The card as a
 * whole and the first button call the same `onPress`; a second button takes the press away from
 * the card, since a tap beside two choices would be ambiguous.
 */
import {useState} from 'react'
import {
  Image,
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  View,
  type ViewStyle,
} from 'react-native'
import {Icon16XClose} from '~/shared/ui/uikit/icons'
import {Typography} from '../styles/Typography'
import {Tokens} from '../tokens/Tokens'

const {color} = Tokens
/**
 * What the light and the purple looks have in common; each adds its background.
 */
const ON_LIGHT = {text: color.g500, button: color.blackAlpha12, pressed: color.blackAlpha24}
const LIGHT = {...ON_LIGHT, background: color.g200}

const LOOKS = {
  DARK: {background: color.g500, text: color.g100, button: color.whiteAlpha24, pressed: color.whiteAlpha40},
  PURPLE: {...ON_LIGHT, background: color.purple100},
  LIGHT,
  SECONDARY: LIGHT,
}

/**
 * Plain strings, so that the second button can put 'transparent' in place of a colour from the
 * palette.
 */
type Look = Record<keyof typeof LIGHT, string>

interface Props {
  /** The server may send others, which look like the light one. */
  variant?: keyof typeof LOOKS
  backgroundImage?: ImageSourcePropType
  title?: string
  caption?: string
  buttonText?: string
  secondaryButtonText?: string
  /** The texts leave no room for the picture. */
  isFullWidthContent?: boolean
  /** Only the buttons take a press. So it is, too, whenever there are two. */
  disabledClick?: boolean
  /**
   * Serves the card and the first button alike. A touch on the button goes to the inner pressable,
   * so one tap makes one call.
   */
  onPress?(): void
  onSecondaryButtonPress?(): void
  onClose?(): void
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function Banner(props: Props) {
  const {
    variant,
    backgroundImage,
    caption,
    buttonText,
    secondaryButtonText,
    isFullWidthContent,
    onPress,
    onClose,
  } = props
  // Both a missing variant and a name that `LOOKS` doesn't have end in `LIGHT`.
  const look: Look = (variant && LOOKS[variant]) || LIGHT
  const [isPressed, setIsPressed] = useState(false)
  // Either false or a set of handlers. Spreading false adds nothing, so with a second button the
  // card has no press and doesn't shrink under the finger.
  const area = !props.disabledClick &&
    !secondaryButtonText && {
      onPress,
      onPressIn: () => setIsPressed(true),
      onPressOut: () => setIsPressed(false),
    }

  // `accessible` follows `area`: a pressable card is read out as one element, while a card that
  // takes no press has to be opened up, or a screen reader couldn't reach its buttons. The picture
  // comes first so that the texts are painted over it, and the cross comes last to lie on top.
  return (
    <Pressable
      {...area}
      testID={props.testID}
      accessible={!!area}
      style={[styles.banner, {backgroundColor: look.background}, isPressed && styles.shrunk, props.style]}
    >
      {!!backgroundImage && <Image source={backgroundImage} resizeMode="cover" style={styles.picture} />}
      <View style={styles.content}>
        <Text style={[styles.title, {color: look.text}, isFullWidthContent && styles.wide]}>
          {props.title}
        </Text>
        {!!caption && (
          <Text style={[styles.caption, {color: look.text}, isFullWidthContent && styles.wide]}>
            {caption}
          </Text>
        )}
        {!!(buttonText || secondaryButtonText) && (
          <View style={styles.buttons}>
            {!!buttonText && <BannerButton label={buttonText} look={look} onPress={onPress} />}
            {!!secondaryButtonText && (
              <BannerButton
                label={secondaryButtonText}
                look={{...look, button: 'transparent'}}
                onPress={props.onSecondaryButtonPress}
              />
            )}
          </View>
        )}
      </View>
      {onClose && (
        <Pressable
          role="button"
          aria-label="Закрыть"
          hitSlop={16}
          style={[styles.close, {backgroundColor: look.button}]}
          onPress={onClose}
        >
          <Icon16XClose color={color.blackAlpha72} />
        </Pressable>
      )}
    </Pressable>
  )
}

/**
 * Fills itself with the look's `button` colour at rest and `pressed` under the finger. The second
 * button overrides the first of these alone, so it has no background until it is touched.
 */
function BannerButton({label, look, onPress}: {label: string; look: Look; onPress?(): void}) {
  return (
    <Pressable
      role="button"
      style={({pressed}) => [styles.button, {backgroundColor: pressed ? look.pressed : look.button}]}
      onPress={onPress}
    >
      <Text style={[Typography.button.s.medium, {color: look.text}]}>{label}</Text>
    </Pressable>
  )
}

/**
 * The title and caption stop at 75% and 70% of the content to leave the picture in view; `wide`
 * has to come after them in the style lists to undo that. The cross is 24 wide and set 16 from the
 * corner, so its hit slop of 16 reaches exactly to the card's top and right edges.
 */
const styles = StyleSheet.create({
  banner: {borderRadius: 16, overflow: 'hidden'},
  shrunk: {transform: [{scale: 0.99}]},
  picture: {position: 'absolute', width: '100%', height: '100%'},
  content: {padding: 16},
  title: {...Typography.headline.l.medium, fontSize: 18, lineHeight: 22, width: '75%'},
  caption: {...Typography.body.m.regular, marginTop: 4, width: '70%'},
  wide: {width: '100%'},
  buttons: {flexDirection: 'row', gap: 8, marginTop: 16},
  button: {minHeight: 32, justifyContent: 'center', paddingHorizontal: 12, borderRadius: 8},
  close: {
    position: 'absolute',
    top: 16,
    right: 16,
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
  },
})
