/*
 * Provides the shared building blocks of the order card: a panel, a titled entry to put inside it,
 * and the text lines and links that make up an entry's content. The panel spaces its children with
 * a gap, while lines and links bring their own top margin, so they stack under a title without
 * further styling.
 */
import type {PropsWithChildren, ReactNode} from 'react'
import {type StyleProp, View, type ViewProps, type ViewStyle} from 'react-native'
import {
  createStyleSheet,
  SkeletonWithAnimation,
  TextActionWithLoader,
  TextRow,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'

/** The white panel that every block of the card lies on. */
export function BaseBlock({style, ...rest}: ViewProps) {
  const styles = useStyleSheet(styleSheet)
  // `style` is taken out of the props and put last, so a caller adds to the panel's look or
  // overrides parts of it without losing the rest.
  return <View {...rest} style={[styles.block, style]} />
}

export interface BaseParamViewProps extends PropsWithChildren {
  title?: string
  subtitle?: string
  leading?: ReactNode
  /**
   * Adds a margin below the entry, on top of any gap that its container sets.
   */
  withBottomOffset?: boolean
  style?: StyleProp<ViewStyle>
  /** A grey bar covers the title. */
  isSkeleton?: boolean
}

/** One titled entry of a block. */
export function BaseParamView({
  title,
  subtitle,
  leading,
  withBottomOffset,
  style,
  isSkeleton,
  children,
}: BaseParamViewProps) {
  // In the skeleton state the title is still laid out but fully transparent, so the entry keeps
  // its height when the real title appears; the children are drawn as usual. Without a title there
  // is no skeleton bar either. Only a lone string child is wrapped in `ParamText`. Text mixed with
  // elements is passed on as it is, and since React Native allows text only inside a text
  // component, the caller has to wrap it.
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={[withBottomOffset && styles.bottomOffset, style]}>
      {!!title && (
        <View>
          <TextRow
            testID="title_base_param_view"
            font="HeadingXS"
            selectable
            leading={leading}
            subtitle={subtitle}
            style={isSkeleton && styles.hidden}
          >
            {title}
          </TextRow>
          {isSkeleton && <SkeletonWithAnimation cover style={styles.titleSkeleton} />}
        </View>
      )}
      {typeof children === 'string' ? <ParamText>{children}</ParamText> : children}
    </View>
  )
}

/** A line of an entry's content. */
export function ParamText({isMuted, children}: PropsWithChildren<{isMuted?: boolean}>) {
  // The text can be selected, so that details of an order can be copied.
  const styles = useStyleSheet(styleSheet)
  return (
    <Typography font="BodyMCompact" color={isMuted ? 'g450' : 'g500'} selectable style={styles.line}>
      {children}
    </Typography>
  )
}

/** A link among an entry's content. With `loading` it shows a loader in its place. */
export function ParamLink({
  loading,
  onPress,
  children,
}: PropsWithChildren<{loading?: boolean; onPress(): void}>) {
  const styles = useStyleSheet(styleSheet)
  // The link aligns itself to the start, so it does not stretch across the whole entry.
  return (
    <TextActionWithLoader variant="link" loading={loading} style={styles.link} onPress={onPress}>
      {children}
    </TextActionWithLoader>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  block: {
    gap: spaces[5],
    marginBottom: spaces[1],
    padding: spaces[6],
    borderRadius: radii.xxl,
    backgroundColor: colors.g100,
  },
  bottomOffset: {marginBottom: spaces[6]},
  hidden: {opacity: 0},
  titleSkeleton: {width: '50%', borderRadius: radii.s},
  line: {marginTop: spaces[1]},
  link: {alignSelf: 'flex-start', marginTop: spaces[1]},
}))
