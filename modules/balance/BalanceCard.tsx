/*
 * Gives the blocks of the balance screen their common look: a padded, rounded frame and a
 * pressable title row with an icon in a square. The styles are shared, so a block that draws its
 * own row or frame can still match the others.
 */
import type {PropsWithChildren} from 'react'
import {Pressable, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight, type SizedIcon} from '~/shared/ui/uikit/icons'

/** The frame of a block of the balance screen. */
export function BalanceCard({children}: PropsWithChildren) {
  return <View style={useStyleSheet(cardStyles).card}>{children}</View>
}

/**
 * Whatever is neither the title nor the icon is spread onto the `Pressable`, so a field added here
 * ends up there as a prop.
 */
interface HeaderProps {
  title: string
  Icon?: SizedIcon
  testID: string
  onPress(): void
}

/** A card's title that opens its sheet. */
export function CardHeader({title, Icon = Icon24ChevronRight, ...pressable}: HeaderProps) {
  const styles = useStyleSheet(cardStyles)
  return (
    <Pressable role="button" style={styles.header} {...pressable}>
      <Typography font="HeadingS" style={styles.grown}>
        {title}
      </Typography>
      <View style={styles.square}>
        <Icon />
      </View>
    </Pressable>
  )
}

/**
 * `MyBalance` builds its row from `header`, `grown` and `square`, and `BalanceScreen` hands `card`
 * to `BonusInfo`, so a change here reaches beyond the two components above.
 */
export const cardStyles = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {
    gap: spaces[4],
    padding: spaces[6],
    borderRadius: radii.xxl,
    backgroundColor: colors.backgroundPrimary,
  },
  header: {flexDirection: 'row', alignItems: 'center', gap: spaces[3]},
  grown: {flex: 1},
  square: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.s,
    backgroundColor: colors.controlSecondary,
  },
}))
