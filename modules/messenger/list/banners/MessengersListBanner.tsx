/*
 * Draws the promotional row of the chats list and reports what the specialist does with it.
 * `MessengersListBanner` picks one of two wrappers by the banner's type, and each wrapper joins
 * its own analytics, picture and target screen to the shared `EntryPoint`, which does the layout.
 * Closing calls the `hide` that the banner brings along, so no state is kept here.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {memo, type ReactNode, useEffect} from 'react'
import {View} from 'react-native'
import Svg, {Path} from 'react-native-svg'
import {
  type ColorName,
  createStyleSheet,
  TOKENS,
  Typography,
  useStyleSheet,
  useTheme,
} from '~/shared/ui/uikit'
import {Icon24XClose} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke'
import type {MessengerBanner} from './useListBanner'

/**
 * `as const` keeps the literal type 'chats', where a plain object would widen it to string.
 */
export const FROM_CHATS = {from_page: 'chats'} as const

export const MessengersListBanner = memo(function MessengersListBanner({banner}: {banner: MessengerBanner}) {
  // Whatever isn't premium is drawn as the auto-selection banner, so a further type would need a
  // branch of its own here.
  return banner.type === 'CHATS_BANNER_TYPE_PREMIUM' ? (
    <SubscriptionEntryPointChats {...banner} />
  ) : (
    <AutoSelectionEntryPointChats {...banner} />
  )
})

/**
 * Coordinates lie in the 24 by 24 `viewBox` of `Picture`, which scales them to 30 by 30. The path
 * is stroked and not filled, so it has to read as an outline.
 */
const GEM = 'M7 5h10l4 5-9 10-9-10zM3 10h18M10 5l-1.5 5L12 20l3.5-10L14 5'

/**
 * `hide` is taken out of the rest, since `EntryPoint` knows only `onClose`: closing has to send
 * its report as well.
 */
function SubscriptionEntryPointChats({hide, ...texts}: MessengerBanner) {
  function open() {
    PremiumSubscriptionAnalytics.premiumEntryPointClick(FROM_CHATS)
    rkeNavigation.goTo(NAVIGATION.PremiumSubscriptions)
  }
  function close() {
    PremiumSubscriptionAnalytics.premiumEntryPointHide(FROM_CHATS)
    hide()
  }
  return (
    <EntryPoint
      {...texts}
      picture={<Picture path={GEM} background="g500" />}
      onPress={open}
      onClose={close}
    />
  )
}

const ENVELOPES = 'M3 9h14v10H3zM3 9l7 5.5L17 9M7 6h14v10'
const WIDGET = {screen_name: 'Чаты', widget_name: 'Рекомендации клиентам'}

function AutoSelectionEntryPointChats({hide, ...texts}: MessengerBanner) {
  // Besides the list's own report, which counts both banners as premium.
  useEffect(() => void CommonAnalytics.Shown({...WIDGET, widget_state: 'Промо'}), [])

  function open() {
    CommonAnalytics.Interacted({...WIDGET, interaction_type: 'click'})
    rkeNavigation.goTo(NAVIGATION.AutoSelection)
  }
  function close() {
    // The later `widget_name` overrides the one spread from `WIDGET`, so closing is told apart by
    // the name 'Рекомендации клиентам - скрыть' and not by an `interaction_type`, which only a
    // click sends.
    CommonAnalytics.Interacted({...WIDGET, widget_name: `${WIDGET.widget_name} - скрыть`})
    hide()
  }
  return (
    <EntryPoint
      {...texts}
      picture={<Picture path={ENVELOPES} background="g400" />}
      onPress={open}
      onClose={close}
    />
  )
}

/**
 * Without `hide`, so that a wrapper can't pass it on unnoticed in place of `onClose`.
 */
interface EntryPointProps extends Omit<MessengerBanner, 'hide'> {
  picture: ReactNode
  onPress(): void
  onClose(): void
}

/**
 * A text that is null, missing or empty leaves no gap. The ternaries matter: with `&&` an empty
 * string would itself become a child of a `View`, and React Native allows strings only inside a
 * text component. The close button lies inside the touchable of the whole card, so closing without
 * opening relies on the inner one taking the press.
 */
function EntryPoint({title, subtitle, label, picture, onPress, onClose}: EntryPointProps) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID="chats_banner" style={styles.card}>
      <NativeTouchable style={styles.content} onPress={onPress}>
        {picture}
        <View style={styles.texts}>
          {title ? <Typography font="BodyLSemiBold">{title}</Typography> : null}
          {subtitle ? <Typography font="BodyM">{subtitle}</Typography> : null}
          {label ? (
            <View style={styles.tag}>
              <Typography font="BodySSemiBold">{label}</Typography>
            </View>
          ) : null}
        </View>
        <NativeTouchable accessibilityLabel="Закрыть" style={styles.close} onPress={onClose}>
          <Icon24XClose color={TOKENS.colors.g500} />
        </NativeTouchable>
      </NativeTouchable>
    </View>
  )
}

/**
 * `background` is the name of a theme colour, looked up at render. The lines are always `g100`, so
 * it should contrast with that.
 */
function Picture({path, background}: {path: string; background: ColorName}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={[styles.circle, {backgroundColor: colors[background]}]}>
      <Svg width={30} height={30} viewBox="0 0 24 24">
        <Path
          d={path}
          fill="none"
          stroke={colors.g100}
          strokeWidth={1.5}
          strokeLinecap="round"
          strokeLinejoin="round"
        />
      </Svg>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces, radii}}) => ({
  card: {marginBottom: spaces[1], borderRadius: radii.xl, overflow: 'hidden', backgroundColor: colors.g250},
  content: {
    flexDirection: 'row',
    gap: spaces[2],
    paddingVertical: spaces[4],
    paddingLeft: spaces[4],
    paddingRight: spaces[2],
  },
  circle: {width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center'},
  texts: {flex: 1, alignItems: 'flex-start', gap: 2},
  tag: {
    marginTop: spaces[1],
    paddingHorizontal: spaces[2],
    paddingVertical: 2,
    borderRadius: radii.xs,
    backgroundColor: colors.g300,
  },
  close: {width: 40, height: 40, alignItems: 'center', justifyContent: 'center'},
}))
