/*
 * Shows one estimated task in two forms: an open one with its amount and surcharge, and a folded
 * one without them. Both are put together from the same heading and the same details. The sums
 * come from `taskAmountOf` and `surchargeOf`, so the amount in the header and the surcharge line
 * always follow from the same pair of prices.
 */
import {Text, View} from 'react-native'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Accordion} from '~/shared/ui/uikit-rke'
import {PriceLine} from './PriceLine'
import type {MvpWizardPriceTableFragment} from './prices.generated'
import {surchargeOf, type TaskEstimation, taskAmountOf} from './priceTexts'

interface Props {
  clientOrderData: TaskEstimation
  /** Only the services that the client chose. */
  clientOrderPriceTable: MvpWizardPriceTableFragment
}

/** The client's task on the order's card: what it costs, and what that is made of. Its sums have no grouping. */
export function ZelkoStandardClientOrder({clientOrderData: task, clientOrderPriceTable}: Props) {
  // With a total of 2500.1 and a minimum of 3000 the header reads `3000 ₽` and the details end
  // with a surcharge of `499.9 ₽`. From a total of 3000 up, `surchargeOf` gives undefined and that
  // line is gone.
  const styles = useStyleSheet(zelkoStandardClientOrderStylesheet)
  return (
    <View>
      <View style={styles.header}>
        <TaskHeading task={task} />
        <Typography font="HeadingS">{`${taskAmountOf(task)} ${task.currencySymbol}`}</Typography>
      </View>
      <ZelkoStandardClientOrderDetails
        clientOrderPriceTable={clientOrderPriceTable}
        minOrderPriceDiff={surchargeOf(task)}
      />
    </View>
  )
}

/** The same above the price list: folded, and without the sums. */
export function ZelkoStandardClientOrderCollapsible({clientOrderData, clientOrderPriceTable}: Props) {
  // `minOrderPriceDiff` is not passed on here, which is what keeps the surcharge line out even for
  // a task below the minimum.
  const styles = useStyleSheet(zelkoStandardClientOrderStylesheet)
  return (
    <View style={styles.panel}>
      <Accordion header={<TaskHeading task={clientOrderData} />}>
        <ZelkoStandardClientOrderDetails clientOrderPriceTable={clientOrderPriceTable} />
      </Accordion>
    </View>
  )
}

function TaskHeading({task}: {task: TaskEstimation}) {
  const styles = useStyleSheet(zelkoStandardClientOrderStylesheet)
  return (
    <View style={styles.heading}>
      <Typography font="HeadingS">Задача клиента</Typography>
      <Typography font="BodyS" color="textSecondary">
        {task.priceServicesDescription}
      </Typography>
    </View>
  )
}

/**
 * `minOrderPriceDiff` comes as finished text with its currency in it, so its line gets no
 * `priceSuffix`. Null `priceGroups` leave out the services but not the surcharge.
 */
function ZelkoStandardClientOrderDetails({
  clientOrderPriceTable,
  minOrderPriceDiff,
}: Pick<Props, 'clientOrderPriceTable'> & {minOrderPriceDiff?: string}) {
  const styles = useStyleSheet(zelkoStandardClientOrderStylesheet)
  return (
    <View style={styles.details}>
      {clientOrderPriceTable.priceGroups?.map(({pserviceName, prices}) => (
        <View key={pserviceName} style={styles.group}>
          <Text style={styles.groupTitle}>{pserviceName}</Text>
          {prices.map(({name, price, priceSuffix}) => (
            <PriceLine key={name} name={name} amount={price} priceSuffix={priceSuffix} />
          ))}
        </View>
      ))}
      {!!minOrderPriceDiff && (
        <PriceLine bolded name="Доплата до минимального заказа" amount={minOrderPriceDiff} />
      )}
    </View>
  )
}

/**
 * `flex: 1` gives the heading the width that the sum leaves free in the `header` row, so a long
 * description wraps.
 */
const zelkoStandardClientOrderStylesheet = createStyleSheet(({theme: {colors, fonts, radii, spaces}}) => ({
  panel: {padding: spaces[4], borderRadius: radii.l, backgroundColor: colors.backgroundSecondary},
  header: {flexDirection: 'row', gap: spaces[4]},
  heading: {flex: 1, gap: spaces[1]},
  details: {gap: spaces[4], paddingTop: spaces[4]},
  group: {gap: spaces[2]},
  groupTitle: {...fonts.titleM, color: colors.textPrimary},
}))
