/*
 * Draws a short coloured notice with an optional icon, and turns the icon codes found in the data
 * into bundled pictures. Service tags and category headings look their icons up through the same
 * function, so a code added to the map works for them too.
 */
import {StyleSheet, Text, View} from 'react-native'
import {Image} from '~/shared/ui/uikit'
import {R, Typography} from '~/shared/ui/uikit-rke'
import type {SubscriptionLabelData} from './packageRecords'

const SUBSCRIPTIONS_ICONS: Record<string, keyof typeof R.images> = {
  expensive: 'icExpensive',
  info_red: 'icInfoRed',
  info_black: 'icInfoBlack',
  info_purple: 'icInfoPurple',
  star: 'icStar',
}

export const SUBSCRIPTIONS_HORIZONTAL_PADDING = 16

export function getSubscriptionsIconByCode(code = '') {
  // The Record type promises a name for any string, but an unlisted code gives undefined, and the
  // callers then draw no picture.
  const name = SUBSCRIPTIONS_ICONS[code]
  return name && R.images[name]
}

export function SubscriptionLabel({text, icon, textColor, backgroundColor}: SubscriptionLabelData) {
  const picture = getSubscriptionsIconByCode(icon)
  return (
    <View style={[styles.label, {backgroundColor}]}>
      {!!picture && <Image source={picture} resizeMode="contain" style={styles.picture} />}
      <Text style={[styles.text, {color: textColor}]}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  label: {flexDirection: 'row', gap: 4, marginTop: 8, padding: 8, borderRadius: 5},
  picture: {width: 18, height: 18},
  text: {flex: 1, ...Typography.body.m.regular},
})
