import {type OverviewBlock, SpecialtiesBlockCode} from '~/entities/specialties'
import {BoxBrick} from '~/shared/ui/uikit/layout/BoxBrick'
import {Collapser} from '~/shared/ui/uikit/layout/Collapser'
import {ServiceItemPreset} from '~/shared/ui/uikit-rke/presets'

const MOST_ROWS = 5

interface Props {
  block: OverviewBlock
  onPressHeaderButton(): void
}

/** One block of the services overview: the services with their prices, the discount or the work conditions. */
export function SettingBlock({block: {code, title, details}, onPressHeaderButton}: Props) {
  return (
    <BoxBrick
      title={title}
      headerTestID={`${code}_header`}
      buttonType={details.length ? 'edit' : 'add'}
      onButtonPress={onPressHeaderButton}
      footer={details.length > MOST_ROWS && <Collapser onPress={onPressHeaderButton} />}
      // The discount ends the card.
      disableBottomOffset={code === SpecialtiesBlockCode.DISCOUNT}
    >
      {details.slice(0, MOST_ROWS).map(row => (
        <ServiceItemPreset
          key={row.id}
          title={row.title}
          description={row.description}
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
