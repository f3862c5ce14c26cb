import {BoxBrick} from '~/shared/ui/uikit/layout/BoxBrick'
import {Collapser} from '~/shared/ui/uikit/layout/Collapser'
import {ServiceItemPreset} from '~/shared/ui/uikit-rke/presets'

const MOST_ROWS = 5

export interface OverviewRow {
  id: string | number
  title: string
  description?: string | null
  priceInfo?: string | null
  isSpecifiedPrice?: boolean
  isBlocked?: boolean
  isUnconfiguredByPrep?: boolean
}

interface Props {
  block: {code: string; title: string; details?: OverviewRow[] | null}
  onPressHeaderButton(): void
}

/** One block of the services overview: the services with their prices, the discount or the work conditions. */
export function SettingBlock({block: {code, title, details}, onPressHeaderButton}: Props) {
  const rows = details ?? []
  return (
    <BoxBrick
      title={title}
      headerTestID={`${code}_header`}
      buttonType={rows.length ? 'edit' : 'add'}
      onButtonPress={onPressHeaderButton}
      footer={rows.length > MOST_ROWS && <Collapser onPress={onPressHeaderButton} />}
      disableBottomOffset={code === 'discount'}
    >
      {rows.slice(0, MOST_ROWS).map(row => (
        <ServiceItemPreset
          key={row.id}
          title={row.title}
          description={row.description ?? undefined}
          price={row.priceInfo}
          isSpecifiedPrice={row.isSpecifiedPrice}
          isBold={row.isSpecifiedPrice}
          isBlocked={row.isBlocked}
          isAttention={row.isUnconfiguredByPrep}
        />
      ))}
    </BoxBrick>
  )
}
