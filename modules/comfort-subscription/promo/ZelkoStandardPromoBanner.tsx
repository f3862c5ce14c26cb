/*
 * Decides from the subscription data whether the standard tariff can be offered, and draws a
 * banner with the server's wording of that tariff's feature. A press goes through an app link
 * rather than direct navigation, and the link's query asks for the target tariff and its period
 * sheet.
 */
import {appLink} from '@vandro/ke-common/release/appLink'
import {tryOpenLink} from '@vandro/utils-rn'
import {Pressable, StyleSheet, View} from 'react-native'
import {usePrepComfortSubscriptionData, ZELKO_STANDARD_TARIFF_CODE} from '~/entities/ke-profile-entity'
import {createStyleSheet, Gradient, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {getPrechosenTariff, getStandardFeature, hasStandardTariff} from '../tariffs/tariffRules'

const PINK_TO_LILAC = ['#FFE3EC', '#E6DBFF']
/**
 * The query names match the `ZelkoComfortSubscription` route params, so renaming a param there
 * means changing this string too; the compiler doesn't connect them.
 */
const CHANGE_TO_STANDARD = `zelko_comfort_subscription?fromPage=deeplink&openPeriodModalOnStart=true&targetTariffCode=${ZELKO_STANDARD_TARIFF_CODE}`

/** Offers the standard tariff to a specialist whose subscription is on another one. */
export function ZelkoStandardPromoBanner({customSubtext}: {customSubtext?: string}) {
  const {isActive, activeScreenData} = usePrepComfortSubscriptionData()
  // The fallback lets the rules below run while there is no data; both values are then undefined.
  const {tariffList, features} = activeScreenData ?? {}
  // All three must hold: an active subscription, a standard tariff in the list, and a prechosen
  // tariff that is not already the standard one.
  const isOffered =
    isActive &&
    hasStandardTariff(tariffList) &&
    getPrechosenTariff(tariffList)?.code !== ZELKO_STANDARD_TARIFF_CODE
  const feature = getStandardFeature(features)
  // The title is required, while a missing text only leaves out the second line. `||` rather than
  // `??` makes an empty `customSubtext` fall back to the feature's description.
  if (!isOffered || !feature?.title) return null
  return <Banner title={feature.title} subtext={customSubtext || feature.description} />
}

function Banner({title, subtext}: {title: string; subtext?: string | null}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable
      testID="standard_promo_banner"
      role="button"
      style={styles.banner}
      onPress={() => tryOpenLink(appLink(CHANGE_TO_STANDARD))}
    >
      <Gradient colors={PINK_TO_LILAC} locations={[0, 100]} style={StyleSheet.absoluteFill} />
      <View style={styles.texts}>
        <Typography font="inherit" color="textPrimary" style={styles.title}>
          {title}
        </Typography>
        {!!subtext && (
          <Typography font="inherit" color="textPrimary" style={styles.subtext}>
            {subtext}
          </Typography>
        )}
      </View>
      <Icon24ChevronRight color={TOKENS.colors.textPrimary} />
    </Pressable>
  )
}

/**
 * `overflow: 'hidden'` cuts the gradient, which fills the whole banner, to the rounded corners.
 */
const styleSheet = createStyleSheet(({theme: {fonts, radii, spaces}}) => ({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[3],
    marginTop: spaces[2],
    paddingHorizontal: spaces[6],
    paddingVertical: spaces[5],
    borderRadius: radii.xxl,
    overflow: 'hidden',
  },
  texts: {flex: 1, gap: spaces[1]},
  title: fonts.titleL,
  subtext: fonts.bodyM,
}))
