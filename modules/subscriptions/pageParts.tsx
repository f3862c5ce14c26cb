/*
 * Supplies the cards, rows, header parts and error page, which share the themed style sheet at the
 * end. `useStyleSheet` is a hook, so each component calls it while rendering, before any
 * condition. Apart from the visit report of the error page, the parts only draw what they are
 * given.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {type PropsWithChildren, useEffect} from 'react'
import {Pressable, ScrollView, type StyleProp, View, type ViewStyle} from 'react-native'
import {PAYMENT_METHODS_FORM_BORDER_RADIUS} from '~/modules/payment'
import {createStyleSheet, Image, SadManImage, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Info} from '~/shared/ui/uikit/icons'

// What the pages of premium access and auto-selection are made of.

type Styled = PropsWithChildren<{style?: StyleProp<ViewStyle>}>

/** A column of cards whose end stays clear of the pay panel. */
export function CardsPage({children}: PropsWithChildren) {
  return (
    <ScrollView bounces={false} contentContainerStyle={useStyleSheet(styleSheet).page}>
      {children}
    </ScrollView>
  )
}

/**
 * The caller's `style` comes last, so it can override the card's own gap, padding and background.
 */
export function Card({style, children}: Styled) {
  return <View style={[useStyleSheet(styleSheet).card, style]}>{children}</View>
}

/** Continues the header, in its colour. */
export function HeadBlock({backgroundColor, children}: PropsWithChildren<{backgroundColor: string}>) {
  // Only the bottom corners are rounded, so the straight top edge can meet the header.
  return <View style={[useStyleSheet(styleSheet).head, {backgroundColor}]}>{children}</View>
}

export function Row({style, children}: Styled) {
  return <View style={[useStyleSheet(styleSheet).row, style]}>{children}</View>
}

/**
 * The button is a bare icon, so the label gives screen readers its name, and the padding widens
 * the area that takes a tap.
 */
export function HeaderInfoButton({color, onPress}: {color: string; onPress(): void}) {
  return (
    <Pressable
      testID="subscription_info"
      role="button"
      aria-label="Подробнее"
      style={useStyleSheet(styleSheet).info}
      onPress={onPress}
    >
      <Icon24Info color={color} />
    </Pressable>
  )
}

interface ErrorProps {
  title?: string | null
  description?: string | null
  /**
   * Without a name no visit is reported.
   */
  analyticsScreenName?: string
}

export function ErrorPage({title, description, analyticsScreenName}: ErrorProps) {
  const styles = useStyleSheet(styleSheet)
  // Reports on mount and again only when the name changes, so new texts alone don't count as
  // another visit.
  useEffect(() => {
    if (analyticsScreenName) CommonAnalytics.ScreenVisited({screen_name: analyticsScreenName})
  }, [analyticsScreenName])

  // The stock description goes only with the stock title. A title without a description stands
  // alone, and a description without a title is ignored in favour of the stock text.
  const text = title ? description : 'Похоже, все доступы уже раскупили'
  return (
    <View style={styles.error}>
      <Image source={SadManImage} resizeMode="contain" style={styles.errorPicture} />
      <Typography font="HeadingM" style={styles.centred}>
        {title || 'Пока премиум недоступен'}
      </Typography>
      {!!text && (
        <Typography font="BodyL" color="g450" style={styles.centred}>
          {text}
        </Typography>
      )}
    </View>
  )
}

/**
 * The page's bottom padding adds the payment form's corner radius to the usual gap, so the last
 * card isn't caught under the rounded corners.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  page: {gap: spaces[2], paddingBottom: PAYMENT_METHODS_FORM_BORDER_RADIUS + spaces[2]},
  card: {gap: spaces[4], padding: spaces[6], borderRadius: radii.xxl, backgroundColor: colors.g100},
  head: {
    alignItems: 'center',
    gap: spaces[2],
    padding: spaces[6],
    borderBottomLeftRadius: radii.xxl,
    borderBottomRightRadius: radii.xxl,
  },
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spaces[3]},
  info: {padding: spaces[4]},
  error: {flex: 1, alignItems: 'center', justifyContent: 'center', gap: spaces[3], padding: spaces[6]},
  errorPicture: {width: 160, height: 160},
  centred: {textAlign: 'center'},
}))
