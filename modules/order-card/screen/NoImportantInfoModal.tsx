/*
 * Shows a sheet with a question and a text field, and swaps them for a thank-you once the answer
 * is sent. The parent owns the visibility and is only asked to change it through toggle, while the
 * text and the sent flag live here. Opening, sending and closing unsent each report their own
 * event. The component stays mounted between openings, so it has to clear its own state after each
 * closing.
 */
import {useEffect, useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import {OrderAnalytics} from '~/entities/order'
import {Button, Typography} from '~/shared/ui/uikit'
import {ResizableTextInput} from '~/shared/ui/uikit-rke/fields/ResizableTextInput'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import {DEFAULT_ANIMATION_OUT_TIMING} from '~/shared/ui/uikit-rke/sheets/BottomModal'
import {ModalShutter} from '~/shared/ui/uikit-rke/sheets/shutter/ModalShutter'

const LONGEST_ANSWER = 1000

interface Props {
  isVisible: boolean
  orderId: string
  title?: string
  description?: string
  successSlideTitle?: string
  successSlideDescription?: string
  /**
   * Called at most for a visible sheet; the parent has to hide it in response.
   */
  toggle(): void
}

/** Asks what an order lacks. The answer goes to the analytics and nowhere else. */
export function NoImportantInfoModal({isVisible, orderId, toggle, ...texts}: Props) {
  const [answer, setAnswer] = useState('')
  const [isSent, setIsSent] = useState(false)

  // Runs on each change of visibility. A sheet mounted hidden only resets state that is already
  // empty.
  useEffect(() => {
    if (isVisible) return OrderAnalytics.OrderNoImportantInfo({order_id: orderId})
    // Waits until the sheet has slid out. An immediate reset would bring the question back in
    // place of the thanks while the sheet is still in view.
    const timer = setTimeout(() => {
      setAnswer('')
      setIsSent(false)
    }, DEFAULT_ANIMATION_OUT_TIMING)
    // Reopening or unmounting cancels the reset, so a sheet reopened before the delay is over
    // keeps its text.
    return () => clearTimeout(timer)
  }, [isVisible, orderId])

  function send() {
    // Only an empty string is held back: the press does nothing and the sheet stays as it is.
    if (answer === '') return
    OrderAnalytics.OrderNoImportantInfoConfirm({order_important_info_comment: answer, order_id: orderId})
    // Replaces the question by the thanks, removes the footer and keeps close from reporting a
    // cancellation.
    setIsSent(true)
  }

  function close() {
    // The flag is flipped, not set: a second request while the sheet slides away would bring it back.
    if (!isVisible) return
    // Closing after the thanks is no cancellation, so it leaves no event.
    if (!isSent) OrderAnalytics.OrderNoImportantInfoCancel({order_id: orderId})
    toggle()
  }

  // Handed to the sheet only until the answer is sent, so the thanks have no send button. The
  // keyboard view keeps the button reachable while the answer is typed.
  const footer = (
    <KeyboardAvoidingView behavior="padding" flex1={false} style={styles.footer}>
      <Button variant="primaryDark" style={styles.send} onPress={send}>
        Отправить
      </Button>
    </KeyboardAvoidingView>
  )

  return (
    <ModalShutter
      isVisible={isVisible}
      headerWithDash
      hideCloseButton
      onClose={close}
      footer={isSent ? undefined : footer}
    >
      {isSent ? (
        <View style={[styles.content, styles.thanks]}>
          <Image source={R.images.okHand} resizeMode="contain" style={styles.picture} />
          <Typography font="HeadingXS" style={styles.centred}>
            {texts.successSlideTitle}
          </Typography>
          <Typography font="BodyS" style={styles.centred}>
            {texts.successSlideDescription}
          </Typography>
        </View>
      ) : (
        <View style={styles.content}>
          <Typography font="HeadingM">{texts.title}</Typography>
          <Typography font="BodyMCompact">{texts.description}</Typography>
          <ResizableTextInput
            value={answer}
            onChangeText={setAnswer}
            placeholder="Ваш ответ"
            maxLength={LONGEST_ANSWER}
            style={styles.answer}
          />
        </View>
      )}
    </ModalShutter>
  )
}

const styles = StyleSheet.create({
  content: {gap: 12, paddingHorizontal: 16, paddingBottom: 16},
  thanks: {alignItems: 'center', paddingBottom: 40},
  answer: {minHeight: 100},
  picture: {width: 64, height: 64},
  centred: {textAlign: 'center'},
  footer: {flexGrow: 1},
  send: {margin: 16},
})
