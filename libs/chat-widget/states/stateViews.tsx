/*
 * Draws the stock views for an empty, failed or loading chat. All three go through one layout,
 * which stacks a picture, a title, a message and whatever else the view adds, and leaves out what
 * it isn't given. The views differ only in their picture and in what they put beneath the texts.
 */
import type {ComponentType, PropsWithChildren} from 'react'
import {type StyleProp, Text, View, type ViewStyle} from 'react-native'
import {Button, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Spinner} from '../primitives/Spinner'
import {BrokenChatPicture, EmptyChatPicture, type StatePictureProps} from './pictures'

export interface StateProps {
  /**
   * Null and an empty string both drop the line together with its margins; the same goes for the
   * message.
   */
  title?: string | null
  message?: string | null
  allowFontScaling?: boolean
  /** The picture gives way to the keyboard, unless `alwaysShowIcon`. */
  keyboardVisible?: boolean
  alwaysShowIcon?: boolean
  style?: StyleProp<ViewStyle>
}

/**
 * The button needs both of these: a label without a handler, or a handler without a label, shows
 * none.
 */
export interface ErrorStateProps extends StateProps {
  resetLabel?: string | null
  resetError?(): void
}

interface StateLayoutProps extends StateProps, PropsWithChildren {
  Icon?: ComponentType<StatePictureProps>
}

/**
 * The picture is hidden only when the keyboard is up and alwaysShowIcon isn't set. The caller's
 * style is laid over the layout's own.
 */
export function StateLayout({
  Icon,
  title,
  message,
  allowFontScaling,
  keyboardVisible,
  alwaysShowIcon,
  style,
  children,
}: StateLayoutProps) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={[styles.layout, style]}>
      {Icon && (!keyboardVisible || alwaysShowIcon) && (
        <View style={styles.picture}>
          <Icon color={colors.g500} />
        </View>
      )}
      {!!title && (
        <Text allowFontScaling={allowFontScaling} style={styles.title}>
          {title}
        </Text>
      )}
      {!!message && (
        <Text allowFontScaling={allowFontScaling} style={styles.message}>
          {message}
        </Text>
      )}
      {children}
    </View>
  )
}

/**
 * Icon stands after the spread, so the props can't replace it.
 */
export const EmptyState = (props: StateProps) => <StateLayout {...props} Icon={EmptyChatPicture} />

/**
 * Both reset props are taken out here and don't reach the layout. The handler is wrapped so that
 * it's called without the press event.
 */
export function ErrorState({resetLabel, resetError, ...props}: ErrorStateProps) {
  return (
    <StateLayout {...props} Icon={BrokenChatPicture}>
      {resetError && !!resetLabel && (
        <Button size="s" variant="primaryDark" onPress={() => resetError()}>
          {resetLabel}
        </Button>
      )}
    </StateLayout>
  )
}

/**
 * It has no picture, so the keyboard changes nothing here.
 */
export function LoadingState(props: StateProps) {
  return (
    <StateLayout {...props}>
      <Spinner color="g300" />
    </StateLayout>
  )
}

/**
 * The picture is a square of 45% of the width, up to 240: a width of 400 gives 180, while 600
 * would give 270 and is held at 240. This is the size that the drawings fill.
 */
const styleSheet = createStyleSheet(({theme: {colors, fonts, spaces}}) => ({
  layout: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  picture: {width: '45%', maxWidth: 240, aspectRatio: 1, marginBottom: 16},
  title: {
    ...fonts.headlineS,
    color: colors.g500,
    textAlign: 'center',
    marginBottom: 8,
    marginHorizontal: spaces[6],
  },
  message: {
    ...fonts.bodyL,
    color: colors.g500,
    textAlign: 'center',
    marginBottom: 24,
    marginHorizontal: spaces[6],
  },
}))
