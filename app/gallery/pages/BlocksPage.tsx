import {noop} from '@vandro/utils'
import {BottomBar} from '~/shared/ui/uikit/components/BottomBar/BottomBar'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {ButtonsGroup} from '~/shared/ui/uikit/components/ButtonsGroup/ButtonsGroup'
import {EmptyState} from '~/shared/ui/uikit/components/EmptyState/EmptyState'
import {InfoBlock} from '~/shared/ui/uikit/components/InfoBlock/InfoBlock'
import {LegacyIcon} from '~/shared/ui/uikit/components/LegacyIcon/LegacyIcon'
import {TextAction} from '~/shared/ui/uikit/components/TextAction/TextAction'
import {Icon24AlertCircle, Icon24Info} from '~/shared/ui/uikit/icons'
import {Icon48SearchAsPng} from '~/shared/ui/uikit/pictures/bitmaps'
import {Specimen} from '../Specimen'

export default function BlocksPage() {
  return (
    <>
      <Specimen title="InfoBlock">
        <InfoBlock
          title="Заполните анкету"
          icon={<Icon24Info />}
          action={<TextAction variant="link">Заполнить</TextAction>}
          onClose={noop}
        >
          Клиенты чаще выбирают специалистов с фотографией
        </InfoBlock>
        <InfoBlock variant="success">Баланс пополнен</InfoBlock>
        <InfoBlock variant="warning">Тариф закончится завтра</InfoBlock>
        <InfoBlock variant="error" icon={<Icon24AlertCircle />}>
          Платёж не прошёл
        </InfoBlock>
        <InfoBlock variant="error" icon={<Icon24AlertCircle />} inverted>
          Платёж не прошёл
        </InfoBlock>
      </Specimen>
      <Specimen title="EmptyState">
        <EmptyState
          image={<LegacyIcon source={Icon48SearchAsPng} size={48} />}
          title="Заказов не нашлось"
          subtitle="Попробуйте убрать несколько фильтров"
          buttons={<Button>Сбросить фильтры</Button>}
        />
      </Specimen>
      <Specimen title="ButtonsGroup in a column">
        <ButtonsGroup flexDirection="column">
          <Button>Откликнуться</Button>
          <Button variant="secondary">Отказаться</Button>
        </ButtonsGroup>
      </Specimen>
      <BottomBar>
        <ButtonsGroup>
          <Button variant="secondary">Нет</Button>
          <Button>Сохранить</Button>
        </ButtonsGroup>
      </BottomBar>
    </>
  )
}
