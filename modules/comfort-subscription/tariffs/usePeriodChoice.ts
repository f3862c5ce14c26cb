import {useState} from 'react'
import {useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import type {PeriodSheetProps} from './sheetPayloads'
import {getPeriodModalData, getVariantForPeriod} from './tariffRules'

/** The state of a period sheet: `choice` is for `PeriodChoice`, `sheetProps` for the sheet around it. */
export function usePeriodChoice(
  {grid, selectedTariffWithoutPeriod}: PeriodSheetProps,
  firstPeriod?: string | null,
) {
  const [period, onChoosePeriod] = useState(firstPeriod)
  const tariff =
    getVariantForPeriod(grid.tariffList, selectedTariffWithoutPeriod.code, period) ??
    selectedTariffWithoutPeriod
  return {
    choice: {grid, tariff, onChoosePeriod},
    sheetProps: {
      type: 'contentHeight',
      testID: 'comfort_period_sheet',
      transparentHandle: !!getPeriodModalData(grid, tariff).image,
      contentContainerStyle: useSheetHeightLimits(),
    } as const,
  }
}
