/*
 * Draws a scrollable placeholder for a screen without content: an optional square image, a title,
 * and optional texts and buttons in one centred column. Parts that are not passed are left out
 * altogether. It stays a scroll view even when all fits, so that a refresh control can be attached
 * to it.
 */
import {TAB_BAR_HEIGHT} from '@vandro/rke-navigation/TAB_BAR_HEIGHT'
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {CONSTRAINTS, NativeButton, NativeButtonSize, Text, Typography} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

/**
 * Taken off the window's width to get the image's side: a window 390 wide gives a square of 266.
 */
const SPACE_BESIDE_IMAGE = 124

interface Action {
  title: string
  onPress(): void
}

/**
 * The passed `style` is applied after the view's own, so it can replace the grey background.
 */
interface Props extends Pick<ScrollViewProps, 'style' | 'refreshControl'> {
  title: string
  subtitle?: string
  image?: ImageSourcePropType
  /**
   * Comes last in the image's style list, so a width or height given here wins over the computed
   * square.
   */
  imageStyle?: StyleProp<ImageStyle>
  action?: Action
  /** A text to tap, below the button. */
  additionalAction?: Action
  /**
   * Centres the column vertically. When omitted, the content starts at the top.
   */
  centered?: boolean
  /** The height of what lies over the view's top. */
  contentOffset?: number
  /**
   * Negated on its way to `scrollEnabled`, so leaving it out keeps scrolling on.
   */
  disableScroll?: boolean
}

/** @unreached */
export const DefaultEmptyStateConfig = {title: 'Ничего не найдено'} satisfies Props

export function EmptyStateView(props: Props) {
  // A `contentOffset` of 50 asks for a top inset of 50 and a start at y = -50, so that on iOS the
  // content begins just below the covered strip. Zero or undefined spreads nothing, and both
  // scroll props keep their defaults.
  const {title, subtitle, image, imageStyle, action, additionalAction, centered, contentOffset} = props
  const content = useEndAboveBar([styles.content, centered && styles.centered])
  const side = useWindowDimensions().width - SPACE_BESIDE_IMAGE
  return (
    <ScrollView
      testID="EmptyStateView"
      style={[styles.view, props.style]}
      contentContainerStyle={content}
      showsVerticalScrollIndicator={false}
      scrollEnabled={!props.disableScroll}
      refreshControl={props.refreshControl}
      {...(contentOffset && {contentInset: {top: contentOffset}, contentOffset: {x: 0, y: -contentOffset}})}
    >
      <View style={styles.column}>
        {!!image && (
          <Image
            source={image}
            resizeMode="contain"
            style={[styles.image, {width: side, height: side}, imageStyle]}
          />
        )}
        <Text style={styles.title}>{title}</Text>
        {!!subtitle && <Text style={styles.subtitle}>{subtitle}</Text>}
        {action && (
          <NativeButton
            text={action.title}
            size={NativeButtonSize.SMALL}
            withHorizontalPadding
            buttonStyle={styles.button}
            onPress={action.onPress}
          />
        )}
        {additionalAction && (
          <Text link style={styles.additionalAction} onPress={additionalAction.onPress}>
            {additionalAction.title}
          </Text>
        )}
      </View>
    </ScrollView>
  )
}

/**
 * `flexGrow` stretches the content to at least the view's height. Without it, `centered` would
 * have no spare room to share out.
 */
const styles = StyleSheet.create({
  view: {backgroundColor: COLORS.g200},
  content: {flexGrow: 1},
  centered: {justifyContent: 'center'},
  column: {alignItems: 'center', marginBottom: TAB_BAR_HEIGHT, paddingHorizontal: 24},
  image: {marginTop: 20},
  title: {...Typography.title.s.bold, textAlign: 'center'},
  subtitle: {...Typography.body.m.regular, marginTop: 8, textAlign: 'center', color: '#7d8089'},
  button: {height: CONSTRAINTS.SMALL_BUTTON_HEIGHT, marginTop: 18},
  additionalAction: {marginTop: 16},
})
