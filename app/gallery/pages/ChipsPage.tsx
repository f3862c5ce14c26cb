import {useState} from 'react'
import {Chip, type ChipProps, InputChip, MetroGroup, SegmentedControl} from '~/shared/ui/uikit'
import {Icon16ChevronDown, Icon16Home, Icon24ChevronRight, Icon24Home} from '~/shared/ui/uikit/icons'
import {Specimen} from '../Specimen'

const VARIANTS = ['secondary', 'tertiary', 'primaryDark', 'primaryBrand'] as const
const STATIONS = ['Сокольники', 'Парк культуры', 'Бульвар Адмирала Ушакова и всё, что лежит рядом с ним']
const PERIODS = ['Неделя', 'Месяц', 'Год']

function SelectableChip(props: ChipProps) {
  const [isSelected, setIsSelected] = useState(props.isSelected)
  return <Chip {...props} isSelected={isSelected} onPress={() => setIsSelected(!isSelected)} />
}

export default function ChipsPage() {
  const [stations, setStations] = useState(STATIONS)
  const [period, setPeriod] = useState(0)
  return (
    <>
      {[false, true].map(isSelected => (
        <Specimen key={String(isSelected)} title={isSelected ? 'isSelected' : 'Chip'} inRow>
          {VARIANTS.map(variant => (
            <SelectableChip key={variant} variant={variant} isSelected={isSelected}>
              Рядом
            </SelectableChip>
          ))}
          <SelectableChip disabled isSelected={isSelected}>
            Нельзя
          </SelectableChip>
        </Specimen>
      ))}
      <Specimen title="size" inRow>
        <SelectableChip size="s" iconLeft={<Icon16Home />}>
          У себя
        </SelectableChip>
        <SelectableChip variant="primaryDark" iconRight={<Icon16ChevronDown />}>
          Цена
        </SelectableChip>
        <SelectableChip
          size="l"
          iconLeft={<Icon24Home />}
          iconRight={<Icon24ChevronRight />}
          style={{width: '100%'}}
        >
          Выезд к клиенту
        </SelectableChip>
      </Specimen>
      <Specimen title="InputChip" inRow>
        {stations.map(station => (
          <InputChip
            key={station}
            iconLeft={<MetroGroup data={[{color: '#E42313'}]} />}
            onClose={() => setStations(stations.filter(other => other !== station))}
          >
            {station}
          </InputChip>
        ))}
        <InputChip variant="primaryDark">Химки</InputChip>
        <InputChip disabled>Мытищи</InputChip>
      </Specimen>
      <Specimen title="SegmentedControl">
        {(['light', 'dark'] as const).map(variant => (
          <SegmentedControl key={variant} variant={variant} activeIndex={period} onChange={setPeriod}>
            {PERIODS.map((name, index) => (
              <SegmentedControl.Item key={name} index={index}>
                {name}
              </SegmentedControl.Item>
            ))}
          </SegmentedControl>
        ))}
      </Specimen>
    </>
  )
}
