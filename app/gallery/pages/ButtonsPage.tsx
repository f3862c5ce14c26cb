import {useState} from 'react'
import {Button} from '~/shared/ui/uikit/components/Button/Button'
import {GestureTypeProvider} from '~/shared/ui/uikit/components/Button/GestureTypeProvider'
import {useButtonIconColor} from '~/shared/ui/uikit/components/Button/useButtonIconColor'
import {Loader} from '~/shared/ui/uikit/components/Loader/Loader'
import {Icon24Plus} from '~/shared/ui/uikit/icons'
import {Specimen} from '../Specimen'

const VARIANTS = ['primaryBrand', 'primaryDark', 'secondary', 'tertiary'] as const

export default function ButtonsPage() {
  const [presses, setPresses] = useState(0)
  const count = () => setPresses(last => last + 1)
  const plus = <Icon24Plus color={useButtonIconColor('secondary')} />
  return (
    <>
      {VARIANTS.map(variant => (
        <Specimen key={variant} title={`${variant}: m, s, disabled, loading`} inRow>
          <Button variant={variant}>Откликнуться</Button>
          <Button variant={variant} size="s">
            Да
          </Button>
          <Button variant={variant} size="s" disabled>
            Да
          </Button>
          <Button variant={variant} size="s" loading>
            Отправить
          </Button>
        </Specimen>
      ))}
      <Specimen title="leftIcon, rightIcon, subtitle, a long label">
        <Button variant="secondary" leftIcon={plus}>
          Добавить услугу
        </Button>
        <Button variant="secondary" rightIcon={plus}>
          Добавить услугу
        </Button>
        <Button subtitle="Спишем 120 ₽">Откликнуться</Button>
        <Button variant="secondary" size="s" icon={plus}>
          Добавить ещё одну услугу и указать её стоимость
        </Button>
      </Specimen>
      <Specimen title="icon, iconOnly, not fullWidth, Loader" inRow>
        <Button variant="secondary" icon={plus} />
        <Button variant="secondary" size="s" iconOnly>
          {plus}
        </Button>
        <Button variant="secondary" size="s" icon={plus} fullWidth={false}>
          Фото
        </Button>
        <Loader color="textPrimary" />
        <Loader size={32} color="decorBrand" />
      </Specimen>
      <Specimen title={`Presses: ${presses}`} inRow>
        <Button variant="primaryDark" size="s" onPress={count}>
          Обычная
        </Button>
        <GestureTypeProvider value="gesture">
          <Button variant="primaryDark" size="s" onPress={count}>
            На жестах
          </Button>
        </GestureTypeProvider>
      </Specimen>
    </>
  )
}
