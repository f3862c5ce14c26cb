/*
 * Draws a full-screen request for a phone permission, with a picture and a title above two
 * buttons. What it shows is looked up by `type` in `permissionParamsFromType`, and each press goes
 * straight to the caller's callback. It asks the system for nothing and stores nothing itself, so
 * the screen that renders it decides what the answers do.
 */
import {Image, StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {NativeButton} from '~/shared/ui/uikit-rke/buttons/NativeButton'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'
import {permissionParamsFromType} from './permissionParams'

interface Props {
  type: string
  onTurnOn(): void
  onRemindLater(): void
}

export function PermissionPrompt({type, onTurnOn, onRemindLater}: Props) {
  const params = permissionParamsFromType(type)
  // `type` is a plain string, so the lookup can miss. An unknown type then draws nothing.
  if (!params) return null

  return (
    <ScreenRoot style={styles.screen}>
      <View style={styles.block}>
        <View style={styles.pictureBox}>
          <Image source={params.image} resizeMode="cover" style={styles.picture} />
        </View>
        <Typography font="HeadingXS" style={styles.title}>
          {params.title}
        </Typography>
      </View>
      <View style={styles.block}>
        <NativeButton bold text={params.mainButtonTitle} style={styles.mainButton} onPress={onTurnOn} />
        <NativeButton type="flat" text={params.secondButtonTitle} onPress={onRemindLater} />
      </View>
    </ScreenRoot>
  )
}

/**
 * The heights are shares of the window: at 800 high the picture box takes 464 and each vertical
 * padding 48.
 */
const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: CONSTRAINTS.WINDOW_HEIGHT * 0.06,
  },
  block: {alignItems: 'center'},
  pictureBox: {height: CONSTRAINTS.WINDOW_HEIGHT * 0.58, justifyContent: 'center'},
  picture: {width: 300, height: 320},
  title: {marginTop: INDENTS.DEFAULT_PADDING, textAlign: 'center'},
  mainButton: {marginVertical: INDENTS.SMALL_PADDING},
})
