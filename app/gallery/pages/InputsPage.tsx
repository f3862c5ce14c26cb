/*
 * Shows the kit's Input in its main variants, next to an unstyled TextInput. Most samples go
 * through Typable, which holds the text so that they can be edited. The fake field is the
 * exception: it uses Input directly, because its value comes from the page's own unit state and
 * changes on press.
 */
import {useState} from 'react'
import {TextInput} from 'react-native'
import {Input, type InputProps} from '~/shared/ui/uikit'
import {Icon24ChevronDown, Icon24Eye, Icon24Search} from '~/shared/ui/uikit/icons'
import {Specimen} from '../Specimen'

/**
 * Walked in a circle by the fake field: with three entries, (2 + 1) % 3 leads from the last index
 * back to 0.
 */
const UNITS = ['', 'за час', 'за услугу']

/**
 * The value prop is only the starting text, and later changes to it are ignored. Both value and
 * onChangeText come after the spread, so a handler passed by the caller is overridden.
 */
function Typable({value: first = '', ...props}: InputProps) {
  const [value, setValue] = useState(first)
  return <Input {...props} value={value} onChangeText={setValue} />
}

/** What `npm run bench controls` puts beside the kit's field. */
function BareField() {
  const [value, setValue] = useState('')
  return <TextInput testID="bare" placeholder="Без оформления" value={value} onChangeText={setValue} />
}

export default function InputsPage() {
  const [unit, setUnit] = useState(0)
  // Starts hidden; a press on the eye of the password field flips it, and with it secureTextEntry.
  const [isHidden, setIsHidden] = useState(true)
  return (
    <>
      <Specimen title="Input">
        <Typable testID="name" label="Имя" placeholder="Как вас зовут?" showClearIcon />
        <Typable label="Фамилия" value="Соколова" description="Как в паспорте" showClearIcon />
        <Typable placeholder="Поиск" leading={<Icon24Search />} size="small" keepPlaceholderOnFocus />
        <Typable
          label="Пароль"
          value="очень секретно"
          secureTextEntry={isHidden}
          trailing={<Icon24Eye />}
          onTrailingPress={() => setIsHidden(!isHidden)}
        />
        <Typable testID="price" label="Цена" value="1500" unit="₽" keyboardType="numeric" />
      </Specimen>
      <Specimen title="The toolkit's own field">
        <BareField />
      </Specimen>
      <Specimen title="invalid, disabled, fakeDisabled">
        <Typable
          label="Почта"
          value="marina@"
          leading={<Icon24Search />}
          invalid
          description="Проверьте адрес"
        />
        <Typable label="Город" value="Москва" disabled description="Меняется через поддержку" />
        <Typable value="Можно исправить" fakeDisabled />
      </Specimen>
      <Specimen title="fake">
        <Input
          fake
          label="Единица"
          placeholder="Выберите единицу"
          value={UNITS[unit]}
          trailing={<Icon24ChevronDown />}
          onPress={() => setUnit((unit + 1) % UNITS.length)}
        />
      </Specimen>
      <Specimen title="multiline">
        <Typable testID="comment" multiline placeholder="Комментарий" maxNumberOfLines={3} />
        <Typable
          multiline
          label="О себе"
          value="Преподаю математику десять лет"
          numberOfLines={3}
          subtitle="До 500 знаков"
        />
      </Specimen>
    </>
  )
}
