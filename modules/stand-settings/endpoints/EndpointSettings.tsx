/*
 * Shows which addresses the app uses and offers four ways to change them: the daily preset, the
 * build's own configuration, typed JSON and a configuration brought by a link. All but the return
 * to the build's configuration go through one save function, which checks the addresses before it
 * dispatches. The configuration is loaded once on mount, and the buttons of this block and of the
 * manual input stay disabled until then.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {resetStandsConfigs, saveStandsConfig} from '@vandro/ke-common/store/standsActions'
import {getServerConfig} from '@vandro/network/config/serverConfig'
import {isRefusedMember, STAND_ENDPOINTS, type StandConfig} from '@vandro/network/config/standConfig'
import {noop} from '@vandro/utils'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {alert} from '~/platform/alert'
import {links} from '~/platform/links'
import {Button, ButtonsGroup, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {stylesStandSettingsScreen} from '../stylesStandSettingsScreen'
import {ConfigLines} from './ConfigLines'
import {CustomConfig} from './CustomConfig'
import {DAILY_STAND, DAILY_STAND_NAME, STAND_TOOLS_URL} from './dailyStand'
import {ReceivedConfigSheet} from './ReceivedConfigSheet'

async function loadEndpointConfig(): Promise<StandConfig> {
  const config = await getServerConfig()
  // Keeps the known endpoints only, so other members of the server configuration neither show on
  // the screen nor get into the editable JSON.
  return Object.fromEntries(STAND_ENDPOINTS.map(name => [name, config[name]]))
}

/** Saving and resetting end in a reload of the app, which is their only sign of success. */
export function EndpointSettings({configFromRoute}: {configFromRoute?: object}) {
  const styles = useStyleSheet(stylesStandSettingsScreen)
  const dispatch = useAppDispatch()
  const [current, setCurrent] = useState<StandConfig>()

  /**
   * A refused address would count as missing, and the stand that is saved now would be lost for nothing. The build's own
   * addresses, which stand in the JSON from the start, may count as missing.
   */
  function save(config: StandConfig) {
    // Until the load ends nothing counts as in use, so a refused address from a link is stopped
    // then even if it equals the current one.
    const inUse: Partial<Record<string, unknown>> = current ?? {}
    // Empty values pass, as they name no address. An address equal to the current one passes too,
    // so editing one member of the JSON is not blocked by the others.
    const refused = Object.entries(config).filter(
      ([name, value]) => value && value !== inUse[name] && isRefusedMember(name, value),
    )
    // One refused member stops the whole save; nothing is stored in part.
    if (refused.length === 0) return void dispatch(saveStandsConfig(config))
    alert.show({title: 'Ошибка', message: `Адрес не разрешён: ${refused.map(([name]) => name).join(', ')}`})
  }

  useEffect(() => {
    void loadEndpointConfig().then(setCurrent)
  }, [])

  return (
    <View style={styles.block}>
      <Typography font="HeadingS">Стенды</Typography>
      <Typography font="HeadingXS">Текущий конфиг</Typography>
      <ConfigLines config={current ?? {}} />

      <Typography font="HeadingXS">Пресеты</Typography>
      <ButtonsGroup flexDirection="column">
        <Button variant="primaryDark" disabled={!current} onPress={() => save(DAILY_STAND)}>
          {`Переключить на ${DAILY_STAND_NAME}`}
        </Button>
        <Button variant="secondary" disabled={!current} onPress={() => dispatch(resetStandsConfigs())}>
          Переключить на конфиг сборки
        </Button>
      </ButtonsGroup>
      <Typography color="textSecondary">
        Для быстрого переключения на нужный стенд можно отсканировать QR код с конфигом в{' '}
        <Typography role="link" style={styles.link} onPress={() => links.open(STAND_TOOLS_URL).catch(noop)}>
          {STAND_TOOLS_URL}
        </Typography>
      </Typography>

      <CustomConfig current={current} onSave={save} />
      <ReceivedConfigSheet config={configFromRoute} onApply={save} />
    </View>
  )
}
