import {useState} from 'react'
import {AttachFiles, Chip, DoubleInput, Input, Typography} from '~/shared/ui/uikit'
import {GestureTypeProvider} from '~/shared/ui/uikit/components/Button/GestureTypeProvider'
import {Specimen} from '../Specimen'

/** The controls that take their presses from a tap recogniser under the "gesture" type. */
export default function GestureControlsPage() {
  const [name, setName] = useState('')
  const [presses, setPresses] = useState<string[]>([])
  const note = (press: string) => () => setPresses(before => [...before, press])
  return (
    <GestureTypeProvider value="gesture">
      <Specimen title="Input, DoubleInput">
        <Input
          testID="name"
          placeholder="Имя"
          value={name}
          showClearIcon
          onChangeText={setName}
          onPress={note('поле')}
          onClear={note('очистка')}
        />
        <DoubleInput
          inputLeft={<DoubleInput.Input testID="from" placeholder="От" onPress={note('от')} />}
          inputRight={<DoubleInput.InputWithoutFeedback value="18:00" onPress={note('до')} />}
        />
      </Specimen>
      <Specimen title="Chip, AttachFiles" inRow>
        <Chip onPress={note('чип')}>Сегодня</Chip>
        <Chip disabled onPress={note('выключенный чип')}>
          Вчера
        </Chip>
        <AttachFiles
          type="doc"
          size="m"
          filename="Договор.pdf"
          hasCloseButton
          onPress={note('файл')}
          onClose={note('крестик')}
        />
      </Specimen>
      <Specimen title="Presses">
        <Typography testID="presses">{presses.join(', ')}</Typography>
      </Specimen>
    </GestureTypeProvider>
  )
}
