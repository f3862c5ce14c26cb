/*
 * Lays out the small label components of the kit, grouped by kind, with fixed sample content.
 * There is no state and no handler here, so nothing on the page changes the props after the first
 * render.
 */
import {Badge} from '~/shared/ui/uikit/components/Badge/Badge'
import {Counter} from '~/shared/ui/uikit/components/Counter/Counter'
import {IconButton} from '~/shared/ui/uikit/components/IconButton/IconButton'
import {SmallTextRow} from '~/shared/ui/uikit/components/SmallTextRow/SmallTextRow'
import {TextAction} from '~/shared/ui/uikit/components/TextAction/TextAction'
import {TextActionWithLoader} from '~/shared/ui/uikit/components/TextAction/TextActionWithLoader'
import {TitleRow} from '~/shared/ui/uikit/components/TitleRow/TitleRow'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Icon16ChevronRight, Icon16Clock, Icon24Settings} from '~/shared/ui/uikit/icons'
import {Specimen} from '../Specimen'

/**
 * Icons are handed over in two ways. Badge, SmallTextRow and TitleRow take a ready element, such
 * as iconLeft={<Icon16Clock />}, while IconButton takes the component itself and creates the
 * element on its own; swapping the two forms would not work.
 */
export default function LabelsPage() {
  // The counters get their text as children, so 99+ is written out by the caller and is not the
  // result of a limit applied to a larger number. The loading prop of TextActionWithLoader is
  // constant, which keeps that sample in its loading state for as long as the page is open.
  return (
    <>
      <Specimen title="Counter" inRow>
        <Counter size="s">3</Counter>
        <Counter>12</Counter>
        <Counter size="l">99+</Counter>
        <Counter variant="secondary">7</Counter>
        <Counter variant="tertiaryRed">7</Counter>
        <Counter variant="tertiaryGrey">7</Counter>
      </Specimen>
      <Specimen title="Badge" inRow>
        <Badge iconLeft={<Icon16Clock />}>Срочно</Badge>
        <Badge variant="primaryBrand" semibold>
          Новое
        </Badge>
        <Badge size="m" iconRight={<Icon16ChevronRight />}>
          Комфорт
        </Badge>
        <Badge size="l" title={<Typography font="HeadingM">4,9</Typography>}>
          Рейтинг
        </Badge>
      </Specimen>
      <Specimen title="SmallTextRow">
        <SmallTextRow leading={<Icon16Clock />} trailing={<Icon16ChevronRight />}>
          Сегодня до 18:00
        </SmallTextRow>
      </Specimen>
      <Specimen title="TextAction, TextActionWithLoader" inRow>
        <TextAction>Изменить</TextAction>
        <TextAction variant="secondary">Позже</TextAction>
        <TextAction variant="link">Условия</TextAction>
        <TextAction disabled>Удалить</TextAction>
        <TextActionWithLoader variant="link" loading>
          Отправить
        </TextActionWithLoader>
      </Specimen>
      <Specimen title="IconButton" inRow>
        <IconButton Icon={Icon24Settings} />
        <IconButton Icon={Icon24Settings} variant="secondary" size="s" />
      </Specimen>
      <Specimen title="TitleRow">
        <TitleRow subtitle="Выберите, что умеете" trailing={<IconButton Icon={Icon24Settings} />}>
          Услуги и цены на выезде к клиенту
        </TitleRow>
        <TitleRow font="HeadingS" noMargin>
          Частые вопросы
        </TitleRow>
      </Specimen>
    </>
  )
}
