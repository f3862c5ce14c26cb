/*
 * Draws a pressable row: an icon, then a title over optional children, then a chevron. The props
 * it does not lay out itself, `testID` and `onPress`, are spread onto the `Pressable`. Spacing,
 * radius and background come from the theme.
 */
import type {PropsWithChildren, ReactNode} from 'react'
import {Pressable, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'

interface Props extends PropsWithChildren {
  icon: ReactNode
  title: ReactNode
  testID: string
  onPress(): void
}

/** A card of the balance screen that leads to one of the paid offers. Its children stand under the title. */
export function BalanceEntryRow({icon, title, children, ...pressable}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable role="button" style={styles.card} {...pressable}>
      {icon}
      <View style={styles.texts}>
        <Typography font="HeadingS">{title}</Typography>
        {children}
      </View>
      <Icon24ChevronRight />
    </Pressable>
  )
}

/**
 * `flex: 1` gives the texts the width left over by the icon and the chevron, which keeps the
 * chevron at the far edge.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {
    flexDirection: 'row',
    gap: spaces[3],
    padding: spaces[6],
    borderRadius: radii.xxl,
    backgroundColor: colors.backgroundPrimary,
  },
  texts: {flex: 1, gap: spaces[1]},
}))
