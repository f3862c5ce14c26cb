/*
 * Draws a card that leads to the offers history and reports its showing and its pressing to
 * analytics. The texts come from the balance page through a prop, while the amount in the events
 * comes from the offers history, so the two may arrive at different times.
 */
import {useIsFocused} from '@react-navigation/native'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useEffect} from 'react'
import {Pressable, View} from 'react-native'
import type {BalanceScreenData} from '~/entities/payment'
import {getBalanceAmountFromText, OrderOffersAnalytics, useOffersHistory} from '~/modules/order-offers'
import {createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24CardSolid, Icon24ChevronRight} from '~/shared/ui/uikit/icons'

/**
 * Shared by both events, so a showing and a click always carry the same fields.
 */
const eventParams = (escrow: number) => ({current_page: 'balance', balance_escrow_available: escrow})

/** Leads to the money that clients have paid through the marketplace. */
export function SafeDealEntryPoint({safeDealData}: {safeDealData: BalanceScreenData['safeDeal']}) {
  const styles = useStyleSheet(styleSheet)
  const isFocused = useIsFocused()
  const history = useOffersHistory().data
  // The history gives the amount as text. While there is no history, or no amount can be read from
  // it, 0 is reported.
  const escrow = getBalanceAmountFromText(history?.balanceHistory?.forWithdrawal?.balanceText ?? '') ?? 0

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new record is reported, whether it is drawn or not.
  useEffect(() => {
    // Runs when the screen gains focus and, while it has focus, whenever either record is
    // replaced, even by one with the same amount.
    if (isFocused) OrderOffersAnalytics.BalanceEscrowCardShow(eventParams(escrow))
  }, [isFocused, safeDealData, history])

  // Has to stay below the hooks, and below the effect in particular, which also reports when there
  // is no card.
  if (!safeDealData) return null

  function open() {
    OrderOffersAnalytics.BalanceEscrowCardClick(eventParams(escrow))
    rkeNavigation.goTo(NAVIGATION.OffersHistoryScreen)
  }

  return (
    <Pressable testID="safe_deal_entry" role="button" style={styles.card} onPress={open}>
      <Icon24CardSolid color={TOKENS.colors.textPrimary} />
      <View style={styles.texts}>
        <Typography font="HeadingXS">{safeDealData.title}</Typography>
        <Typography font="BodyM">{safeDealData.description}</Typography>
      </View>
      <Icon24ChevronRight />
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  card: {
    flexDirection: 'row',
    gap: spaces[3],
    padding: spaces[4],
    borderRadius: radii.l,
    backgroundColor: colors.warning300,
  },
  texts: {flex: 1, gap: 2},
}))
