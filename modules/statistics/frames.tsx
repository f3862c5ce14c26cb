/*
 * Holds the layout shared by the statistics screens: a scrolling page, the plain cards of the
 * detail screens and the titled cards of the overview. `OpeningCard` is a `SummaryCard` with a
 * chevron button, wrapped in a touchable. One style sheet serves them all, and its card sizes
 * depend on the breakpoint.
 */
import type {PropsWithChildren, ReactNode, Ref} from 'react'
import {ScrollView, View} from 'react-native'
import {createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {NativeTouchable} from '~/shared/ui/uikit-rke'

type Locatable = PropsWithChildren<{testID?: string}>

// Without it iOS may draw the indicator in the middle of the screen.
const INDICATOR_INSETS = {right: 1}

/** A grey column of white cards. */
export function StatsPage({testID, ref, children}: Locatable & {ref?: Ref<ScrollView>}) {
  const styles = useStyleSheet(styleSheet)
  // `useEndAboveBar` is a hook called inside the JSX, so no conditional return may be put above
  // this one.
  return (
    <ScrollView
      ref={ref}
      testID={testID}
      style={styles.page}
      contentContainerStyle={useEndAboveBar(styles.pageContent)}
      scrollIndicatorInsets={INDICATOR_INSETS}
    >
      {children}
    </ScrollView>
  )
}

/** A card of a detail screen. */
export function StatsBlock({testID, children}: Locatable) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID={testID} style={[styles.card, styles.block]}>
      {children}
    </View>
  )
}

interface SummaryProps extends Locatable {
  title?: string | null
}

/** A card of the overview, with a button at the end of its title. */
export function SummaryCard({title, button, testID, children}: SummaryProps & {button: ReactNode}) {
  // The title is rendered even when it is null: its `flex: 1` fills the row and keeps the button
  // at the end.
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID={testID} style={[styles.card, styles.summary]}>
      <View style={styles.titleRow}>
        <Typography font="HeadingXS" style={styles.title}>
          {title}
        </Typography>
        {button}
      </View>
      {children}
    </View>
  )
}

/** A card of the overview that leads to its detail screen. */
export function OpeningCard({title, onPress, testID, children}: SummaryProps & {onPress(): void}) {
  // The chevron gets the same `onPress` as the card around it, so both lead to the same screen.
  // The label is needed because the icon has no text to read out.
  const button = (
    <TitleButton label="Подробнее" onPress={onPress}>
      <Icon24ChevronRight color={TOKENS.colors.g400} />
    </TitleButton>
  )
  // The `testID` stays on the touchable and is not passed on to `SummaryCard`, so the id is found
  // once, on the element that takes the press.
  return (
    <NativeTouchable testID={testID} onPress={onPress}>
      <SummaryCard title={title} button={button}>
        {children}
      </SummaryCard>
    </NativeTouchable>
  )
}

export function TitleButton({label, onPress, children}: PropsWithChildren<{label: string; onPress(): void}>) {
  const styles = useStyleSheet(styleSheet)
  return (
    <NativeTouchable
      accessibilityRole="button"
      accessibilityLabel={label}
      style={styles.icon}
      onPress={onPress}
    >
      {children}
    </NativeTouchable>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}, currentBreakpoint}) => {
  // On 'm' a card's radius is `spaces[8]` and a block's padding `spaces[6]`; on other breakpoints
  // they are `spaces[6]` and `spaces[4]`. The numbers are keys of the theme's scale, not sizes.
  const isRoomy = currentBreakpoint === 'm'
  return {
    page: {flex: 1, backgroundColor: colors.g200},
    pageContent: {gap: spaces[1], paddingTop: spaces[3], paddingBottom: spaces[6]},
    card: {borderRadius: spaces[isRoomy ? 8 : 6], borderCurve: 'continuous', backgroundColor: colors.g100},
    block: {padding: spaces[isRoomy ? 6 : 4]},
    summary: {paddingVertical: spaces[4], paddingHorizontal: spaces[isRoomy ? 4 : 2]},
    titleRow: {flexDirection: 'row', padding: spaces[2]},
    title: {flex: 1},
    icon: {width: 24, height: 24, alignItems: 'center', justifyContent: 'center'},
  }
})
