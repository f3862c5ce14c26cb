/*
 * Lists the features of the subscription as rows with dividers between them, and opens a sheet
 * with the details of the one pressed. Empty entries in the server's list are dropped before
 * drawing, so the first remaining row has no divider above it. Titles serve as keys and therefore
 * have to differ within the list. The opened feature is the only state; clearing it when the sheet
 * has closed takes the sheet away.
 */
import {upperSnakeCaseToCamelCase} from '@vandro/utils'
import compact from 'lodash/compact'
import {Fragment, useState} from 'react'
import {Pressable, type StyleProp, View, type ViewStyle} from 'react-native'
import type {ComfortActiveScreen, KePrepComfortSubscriptionFeature} from '~/entities/ke-profile-entity'
import {createStyleSheet, Divider, Typography, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {knownColor, ServerIcon} from '../serverLooks'
import {ComfortSubscriptionFeatureModal} from './ComfortSubscriptionFeatureModal'

interface Props extends Pick<ComfortActiveScreen, 'features'> {
  style?: StyleProp<ViewStyle>
  /**
   * Tells the parent which feature was pressed, before the sheet is mounted. The sheet opens with
   * or without it.
   */
  onOpen?(feature: KePrepComfortSubscriptionFeature): void
}

/** All that the subscription gives. A row opens the sheet of its feature. */
export function ComfortSubscriptionFeatures({features, style, onOpen}: Props) {
  // Keeps the feature itself rather than its index, so a reordered list doesn't change what the
  // open sheet shows.
  const [opened, setOpened] = useState<KePrepComfortSubscriptionFeature>()

  function open(feature: KePrepComfortSubscriptionFeature) {
    onOpen?.(feature)
    setOpened(feature)
  }

  return (
    <View style={style}>
      {compact(features).map((feature, index) => (
        <Fragment key={feature.title}>
          {index > 0 && <Divider />}
          <ComfortSubscriptionFeature feature={feature} onPress={() => open(feature)} />
        </Fragment>
      ))}
      {opened && <ComfortSubscriptionFeatureModal feature={opened} onClose={() => setOpened(undefined)} />}
    </View>
  )
}

function ComfortSubscriptionFeature({
  feature,
  onPress,
}: {
  feature: KePrepComfortSubscriptionFeature
  onPress(): void
}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // The server names colours in upper snake case and the theme in camel case: BLUE_500 becomes
  // blue500. A missing or unknown name gives g500, so the tile still has a background behind its
  // light icon.
  const tileColor = knownColor(upperSnakeCaseToCamelCase(feature.iconBackgroundColor ?? '')) ?? 'g500'
  return (
    <Pressable role="button" style={styles.row} onPress={onPress}>
      <View style={[styles.tile, {backgroundColor: colors[tileColor]}]}>
        <ServerIcon name={feature.icon} color={colors.g100} />
      </View>
      <View style={styles.texts}>
        <Typography font="BodyLSemiBold">{feature.title}</Typography>
        <Typography font="BodyMCompact" color="g450">
          {feature.description}
        </Typography>
        {!!feature.conditionText && (
          <Typography font="BodyMCompactSemiBold" color="blue500">
            {feature.conditionText}
          </Typography>
        )}
      </View>
      <Icon24ChevronRight color={colors.g400} />
    </Pressable>
  )
}

/**
 * The texts take the width left between the tile and the chevron, so a long description wraps and
 * doesn't push the chevron out.
 */
const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  row: {flexDirection: 'row', alignItems: 'center', gap: spaces[4], paddingVertical: spaces[4]},
  tile: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: radii.xs},
  texts: {flex: 1, gap: 2},
}))
