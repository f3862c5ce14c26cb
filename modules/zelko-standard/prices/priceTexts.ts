/*
 * Turns a task's estimation into the sums and texts that its price blocks show. The amount and the
 * surcharge both follow from `totalPrice` and `minPrice`.
 */
import {NBSP, prettyNumber} from '@vandro/utils'

export interface TaskEstimation {
  /** The sum of the chosen services. */
  totalPrice: number
  /** No order costs less. */
  minPrice: number
  currencySymbol: string
  priceServicesDescription?: string | null
  amountToMinOrderLabelWarning?: string | null
  showPriceTableButtonText?: string | null
  serviceTiming?: {title?: string | null; dateLabel?: string | null; durationLabel?: string | null} | null
}

export const taskAmountOf = ({totalPrice, minPrice}: TaskEstimation) => Math.max(totalPrice, minPrice)

/**
 * `toFixed(2)` cuts the noise of binary fractions and `Number` drops trailing zeros: 3000 - 2500.1
 * becomes `499.90`, then `499.9`.
 */
export function surchargeOf({totalPrice, minPrice, currencySymbol}: TaskEstimation) {
  return minPrice > totalPrice ? `${Number((minPrice - totalPrice).toFixed(2))} ${currencySymbol}` : undefined
}

/** @unreached */
export const prettyPrice = ({price, unit}: {price: number | string; unit: string}) =>
  `${prettyNumber(price)}${NBSP}${unit}`

/**
 * `props` are spread first, so a computed field wins over one of the same name. Labels `Завтра`
 * and `2 часа` make `Завтра. 2 часа`.
 */
export function composePriceTableAccordionBlockProps<Props extends object>(
  task: TaskEstimation,
  props: Props,
) {
  const {title, dateLabel, durationLabel} = task.serviceTiming ?? {}
  return {
    ...props,
    description: task.priceServicesDescription,
    priceTotal: `${prettyNumber(taskAmountOf(task))} ${task.currencySymbol}`,
    alertTitle: title,
    alertDescription: `${dateLabel ? `${dateLabel}. ` : ''}${durationLabel ?? ''}`,
    warnText: task.amountToMinOrderLabelWarning ?? '',
    buttonText: task.showPriceTableButtonText,
  }
}
