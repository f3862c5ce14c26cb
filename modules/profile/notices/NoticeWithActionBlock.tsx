/*
 * Draws one notice as a box with a title, a close button, a description and up to two action
 * buttons. It keeps the texts for itself and passes the other props, together with the profile's
 * id, to useNoticeWithActionBlock, whose three handlers become the presses.
 */
import {useAtomValue} from 'jotai'
import {View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24XClose} from '~/shared/ui/uikit/icons'
import {Box} from '~/shared/ui/uikit/layout'
import {NativeButton, Text, Typography} from '~/shared/ui/uikit-rke'
import {type NoticeActions, useNoticeWithActionBlock} from './useNoticeWithActionBlock'

/**
 * Both the height of the action buttons and the side of the square close button.
 */
const BUTTON_SIZE = 32

interface Props extends NoticeActions {
  title: string
  description?: string | null
  confirmText?: string
  cancelText?: string
}

/**
 * The buttons depend on their texts, not on the action ids. An action without a text has no
 * button, but closing the notice can still run it if confirmOnClose or cancelOnClose is set.
 */
export function NoticeWithActionBlock({title, description, confirmText, cancelText, ...actions}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const prepId = useAtomValue(profileIdAtom)
  const {confirmHandler, cancelHandler, closeHandler} = useNoticeWithActionBlock({...actions, prepId})

  // The double negation turns an empty string into false. React Native fails on a bare string
  // outside a Text, even when it comes from a condition.
  return (
    <Box containerTestID={`notice_${actions.noticeId}`}>
      <View style={styles.content}>
        <View style={styles.header}>
          {!!title && <Text style={styles.title}>{title}</Text>}
          <NativeButton accessibilityLabel="Закрыть" style={styles.close} onPress={closeHandler}>
            <Icon24XClose color={colors.g500} />
          </NativeButton>
        </View>
        {!!description && <Text>{description}</Text>}
        {!!(confirmText || cancelText) && (
          <View style={styles.buttons}>
            {!!confirmText && (
              <NativeButton
                text={confirmText}
                style={[styles.button, styles.confirm]}
                labelStyle={Typography.button.s.medium}
                onPress={confirmHandler}
              />
            )}
            {!!cancelText && (
              <NativeButton
                text={cancelText}
                style={styles.button}
                labelStyle={styles.cancelLabel}
                onPress={cancelHandler}
              />
            )}
          </View>
        )}
      </View>
    </Box>
  )
}

/**
 * The automatic margin keeps the close button at the right edge even without a title. The action
 * buttons share the row equally, and a single one fills it.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  content: {paddingLeft: spaces[2]},
  header: {flexDirection: 'row', alignItems: 'center'},
  title: {...Typography.headline.l.medium, flexShrink: 1},
  close: {
    width: BUTTON_SIZE,
    height: BUTTON_SIZE,
    marginLeft: 'auto',
    paddingHorizontal: 0,
    backgroundColor: 'transparent',
  },
  buttons: {flexDirection: 'row', gap: spaces[3], marginTop: spaces[3], marginRight: spaces[2]},
  button: {flex: 1, height: BUTTON_SIZE, borderRadius: radii.xs, backgroundColor: 'transparent'},
  confirm: {backgroundColor: colors.g500},
  cancelLabel: {...Typography.button.s.medium, color: colors.g500},
}))
