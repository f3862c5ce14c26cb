/*
 * Offers a configuration received from a link in a bottom sheet, marks the addresses that would be
 * refused, and passes it on only when the user agrees. Visibility is derived from the
 * configuration itself, so no effect has to open the sheet.
 */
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

/** Opens once for each link that brings a configuration, also when the screen is open already. */
export function ReceivedConfigSheet({config = {}, onApply}: Props) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  // Remembers the dismissed object, not a flag: a new link brings another object and so opens the
  // sheet again.
  const [closed, setClosed] = useState<object>()
  // Without parameters the default is a fresh empty object on each render, never equal to the
  // closed one, so the count of keys keeps the sheet shut.
  const isVisible = config !== closed && Object.keys(config).length > 0
  const close = () => setClosed(config)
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
