/*
 * Shows a banner leading to the subscription screen, if the stored record of earlier shows on this
 * page allows it. It starts hidden: after mounting, the record is read, `countShow` decides, and
 * only then does the banner appear and the new record get saved. Reports and navigation carry the
 * same page name that separates the counts.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {useConditionalEffectOnce, useMount} from '@vandro/hooks'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useState} from 'react'
import {Pressable, StyleSheet, View} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {createStyleSheet, Gradient, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {countShow, NEVER_SHOWN} from './bannerShowRule'

const {colors} = TOKENS
const LIGHT_BLUE = ['#D5E2FF', '#EEF4FF']

interface Props {
  title?: string | null
  description?: string | null
  /** Each page counts its own shows. */
  fromPage: string
  onPress?(): void
}

export function ZelkoComfortSubscriptionBanner({title, description, fromPage, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const isVisible = useIsVisibleComfortSubscriptionBanner(fromPage)
  const widget = {widget_name: 'ZelkoComfortSubscriptionBanner', screen_name: fromPage}
  // Must stay above the early return, since hooks have to run in the same order on each render.
  // The condition holds the report back until the banner is really visible.
  useConditionalEffectOnce(() => CommonAnalytics.Shown(widget), isVisible)
  if (!isVisible) return null

  function open() {
    CommonAnalytics.Interacted({...widget, interaction_type: 'click'})
    onPress?.()
    rkeNavigation.goTo(NAVIGATION.ZelkoComfortSubscription, {fromPage})
  }

  return (
    <Pressable testID="comfort_subscription_banner" role="button" style={styles.banner} onPress={open}>
      <Gradient
        colors={LIGHT_BLUE}
        locations={[0, 100]}
        end={{x: 0, y: 100}}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.picture}>
        <PremiumPromo />
      </View>
      <View style={styles.texts}>
        <Typography font="inherit" color="textPrimary" style={styles.title}>
          {title}
        </Typography>
        <Typography font="inherit" color="textPrimary" style={styles.description}>
          {description}
        </Typography>
      </View>
      <Icon24ChevronRight color={colors.textPrimary} />
    </Pressable>
  )
}

function useIsVisibleComfortSubscriptionBanner(pageName: string) {
  const [isVisible, setIsVisible] = useState(false)

  async function showIfDue() {
    const key = `COMFORT_SUBSCRIPTION_BANNER_${pageName}`
    // A page without a record starts from `NEVER_SHOWN`. Its zero timestamp is more than a week
    // old, so the first show is allowed and counted as 1.
    const record = countShow(await StorageService.read(key, NEVER_SHOWN), Date.now())
    if (!record) return
    // Shown before saving, so a failed write doesn't hide the banner. That show then stays
    // uncounted, and the next mount decides by the old record.
    setIsVisible(true)
    await StorageService.set(key, record)
  }

  // A failed read ends here too and leaves the banner hidden.
  useMount(() => void showIfDue().catch(noop))
  return isVisible
}

/**
 * Later shapes cover earlier ones. The circle reaches x = 88 + 62 = 150 and y = 22 - 62 = -40, so
 * the 124 by 102 canvas cuts it at the right and the top.
 */
function PremiumPromo() {
  return (
    <Svg width={124} height={102}>
      <Circle cx={88} cy={22} r={62} fill={colors.g100} opacity={0.45} />
      <Path d="M52 14h36l12 16-30 34-30-34z" fill={colors.blue300} />
      <Path d="M58 30l12-16 12 16-12 34z" fill={colors.blue500} />
      <Path d="M108 8l2 6 6 2-6 2-2 6-2-6-6-2 6-2z" fill={colors.warning300} />
    </Svg>
  )
}

const styleSheet = createStyleSheet(({theme: {fonts, radii, spaces}}) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: spaces[5],
    borderRadius: radii.xl,
    overflow: 'hidden',
  },
  picture: {position: 'absolute', top: 0, right: 0},
  texts: {width: 240, flexShrink: 1, gap: spaces[1]},
  title: fonts.titleL,
  description: fonts.bodyM,
}))
