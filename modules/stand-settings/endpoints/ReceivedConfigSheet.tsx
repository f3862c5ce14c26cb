import {isRefusedMember} from '@vandro/network/config/standConfig'
import {useState} from 'react'
import {
  Button,
  MicroBottomSheetAsModal,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {stylesStandSettingsScreen} from '../stylesStandSettingsScreen'
import {ConfigLines} from './ConfigLines'

interface Props {
  config?: object
  onApply(config: object): void
}

/** Opens once, when a link has brought a configuration. */
export function ReceivedConfigSheet({config = {}, onApply}: Props) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  const [isVisible, setIsVisible] = useState(Object.keys(config).length > 0)
  const close = () => setIsVisible(false)
  return (
    <MicroBottomSheetAsModal type="screen" isVisible={isVisible} onClosed={close}>
      <MicroBottomSheetScrollView contentContainerStyle={useEndAboveBar(styles.sheet)}>
        <Typography font="HeadingS">Полученный конфиг</Typography>
        <ConfigLines config={config} isRefused={isRefusedMember} />
        <Button size="m" variant="primaryDark" onPress={() => onApply(config)}>
          Применить конфиг
        </Button>
        <Button variant="secondary" onPress={close}>
          Отмена
        </Button>
      </MicroBottomSheetScrollView>
    </MicroBottomSheetAsModal>
  )
}
