/*
 * Shows one message in a modal shutter, with a picture and a button where the message has them.
 * The button and the shutter's own closing go through the same `close`, which hides the message at
 * once and passes its type to `hideUIElement` without waiting for the result. Whether it was
 * closed is kept in an atom outside the component, so mounting it again does not bring the message
 * back.
 */
import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {atom, useAtom} from 'jotai'
import {StyleSheet, Text, View} from 'react-native'
import {SvgUri} from 'react-native-svg'
import {hideUIElement, type InfoMessage} from '~/entities/interface-data'
import {ModalShutter, NativeButton, NativeButtonSize, Typography} from '~/shared/ui/uikit-rke'

const PICTURE_SIZE = 140

/** One message for each start of the app. */
const isClosedAtom = atom(false)

/** A message of the server, shown over any screen until it is closed. */
export function InfoShutter({
  type,
  modal: {image, title, caption, button},
}: {
  type: string
  modal: InfoMessage
}) {
  const [isClosed, setIsClosed] = useAtom(isClosedAtom)

  function close() {
    // Both ways of closing may fire for one message, and once the flag is seen the element is not
    // hidden a second time.
    if (isClosed) return
    setIsClosed(true)
    // A failure is only logged: the shutter stays closed for this run of the app.
    hideUIElement({type}).catch(error =>
      chooseErrorLogLevel({error, tags: [DomainEnum.KE_CORE]}, 'Failed to hide a message'),
    )
  }

  const footer = button && (
    <NativeButton
      secondary
      style={styles.button}
      size={NativeButtonSize.LARGE}
      text={button.label}
      labelStyle={Typography.button.l.medium}
      onPress={close}
    />
  )

  return (
    <ModalShutter testId="info_modal" isVisible={!isClosed} footer={footer} onClose={close}>
      <View style={styles.content}>
        {!!image && (
          <View style={styles.picture}>
            <SvgUri uri={image.url} width={PICTURE_SIZE} height={PICTURE_SIZE} />
          </View>
        )}
        <Text style={Typography.title.xl.bold}>{title}</Text>
        <Text style={Typography.body.m.regular}>{caption}</Text>
      </View>
    </ModalShutter>
  )
}

const styles = StyleSheet.create({
  content: {gap: 12, padding: 16},
  picture: {alignSelf: 'center'},
  button: {flex: 1, marginHorizontal: 16},
})
