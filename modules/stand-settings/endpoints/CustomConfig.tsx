/*
 * Lets a configuration be edited as JSON, or pasted as a link, and hands the parsed result to the
 * owner. The field shows the current configuration until something is typed, and the buttons wait
 * for that configuration to load.
 */
import type {StandConfig} from '@vandro/network/config/standConfig'
import {useState} from 'react'
import {alert} from '~/platform/alert'
import {Button, ButtonsGroup, Input, Typography} from '~/shared/ui/uikit'
import {DAILY_STAND} from './dailyStand'
import {parseConfigFromString} from './parseConfigFromString'

const EXAMPLE = JSON.stringify({MKE_API_V2: DAILY_STAND.MKE_API_V2})

interface Props {
  /** Absent while it is being read. */
  current?: StandConfig
  onSave(config: StandConfig): void
}

export function CustomConfig({current, onSave}: Props) {
  const [typed, setTyped] = useState<string>()
  // An emptied field is an empty string, not undefined, so it stays empty; only the reset button
  // brings the current configuration back.
  const text = typed ?? (current ? JSON.stringify(current, null, 2) : '')

  function applyCustomConfig() {
    try {
      // What the parser throws, and what onSave throws synchronously, both reach the alert below.
      onSave(parseConfigFromString(text))
    } catch (error) {
      const message = `${error}\n Правильный формат: ${EXAMPLE} Ключей может быть любое количество`
      alert.show({title: 'Ошибка', message})
    }
  }

  return (
    <>
      <Typography font="HeadingXS">Ручной ввод JSON</Typography>
      <Input
        multiline
        size="small"
        autoCapitalize="none"
        autoCorrect={false}
        aria-label="JSON"
        value={text}
        onChangeText={setTyped}
      />
      <ButtonsGroup>
        <Button variant="primaryDark" disabled={!current} onPress={applyCustomConfig}>
          Сохранить
        </Button>
        <Button variant="secondary" disabled={!current} onPress={() => setTyped(undefined)}>
          Сбросить
        </Button>
      </ButtonsGroup>
    </>
  )
}
