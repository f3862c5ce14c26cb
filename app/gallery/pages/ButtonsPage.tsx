import {Button} from '~/shared/ui/uikit/Button'
import {Specimen} from '../Specimen'

export default function ButtonsPage() {
  return (
    <Specimen title="Button">
      <Button onPress={() => {}}>Откликнуться</Button>
    </Specimen>
  )
}
