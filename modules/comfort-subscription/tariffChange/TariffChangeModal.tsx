/*
 * Shows one variant of each tariff in a sheet and leads on to the choice of a period. The sheet
 * keeps only the tapped code and derives the selected variant from the grid on each render. That
 * variant goes to the period portal, which is mounted here and opened over its route when there is
 * something to choose.
 */
import {createPortal, openPortal} from '@vandro/rke-navigation'
import {useRef, useState} from 'react'
import {RouteSheet} from '~/shared/route-sheet'
import {Button, type MicroBottomSheetRef, Typography} from '~/shared/ui/uikit'
import {ScrollingSheetBody, useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import type {TariffGrid} from '../tariffs/sheetPayloads'
import {TariffList} from '../tariffs/TariffList'
import {
  getFilteredPeriods,
  getPrechosenTariff,
  getTariffsOfPrechosenTariffPeriodCode,
} from '../tariffs/tariffRules'
import {
  PeriodSelectPortal,
  reportTariffSheetClosed,
  TARIFF_CHANGE_PERIOD_SELECT_ROUTE,
} from './TariffChangePeriodSelectModal'

export const TARIFF_CHANGE_ROUTE = 'tariffChange'

function TariffChangeModal({grid}: {grid: TariffGrid}) {
  const {tariffList, periodList} = grid
  const sheet = useRef<MicroBottomSheetRef>(null)
  const [tappedCode, setTappedCode] = useState<string>()
  const tariffs = getTariffsOfPrechosenTariffPeriodCode(tariffList)
  const current = getPrechosenTariff(tariffList)
  // Before a tap, or when the tapped code is no longer in the list, the variant in use counts as
  // selected.
  const selected = tariffs.find(({code}) => code === tappedCode) ?? current
  // With a/month* and b/month, "a" has one period and the button closes the sheet, while a tap on
  // "b" makes a choice. With a/month* and a/year, "a" alone is enough, if the period list knows
  // both periods.
  const hasChoice =
    !!periodList &&
    (selected?.code !== current?.code ||
      getFilteredPeriods(periodList, tariffList, selected?.code).length > 1)

  // Without a current variant the list is empty and hasChoice is false, so the route is opened
  // only when its portal is mounted.
  function proceed() {
    if (hasChoice) openPortal(TARIFF_CHANGE_PERIOD_SELECT_ROUTE)
    else sheet.current?.close()
  }

  return (
    <>
      <RouteSheet
        ref={sheet}
        type="contentHeight"
        contentContainerStyle={useSheetHeightLimits()}
        testID="comfort_tariff_sheet"
        onClosed={reportTariffSheetClosed}
      >
        <ScrollingSheetBody
          buttons={
            <Button variant="primaryDark" onPress={proceed}>
              {hasChoice ? 'Выбрать период' : 'Закрыть'}
            </Button>
          }
        >
          <Typography font="HeadingM">{tariffList?.title}</Typography>
          <TariffList
            tariffs={tariffs}
            activeTariffCode={selected?.code}
            onSelectTariff={({code}) => setTappedCode(code)}
          />
        </ScrollingSheetBody>
      </RouteSheet>
      {selected && current && (
        <PeriodSelectPortal grid={grid} selectedTariffWithoutPeriod={selected} activeTariff={current} />
      )}
    </>
  )
}

export const TariffSelectPortal = createPortal(TARIFF_CHANGE_ROUTE, TariffChangeModal)
