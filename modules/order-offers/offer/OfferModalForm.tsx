/*
 * Shows the conditions of an offer as a form that scrolls between a header and a footer. The
 * values and errors live in useOfferForm, into which the fields write, while
 * useOfferModalFooterActions handles the taps on the footer and on the link under the subtitle.
 * After a successful sending either the answer is shown, and closing it closes the form, or the
 * form closes at once. The screen itself remembers just the answer and whether the sheet with the
 * explanation is open.
 */
import {useMount} from '@vandro/hooks'
import {useFocusedRowInView} from '@vandro/utils-rn'
import {useRef, useState} from 'react'
import {View} from 'react-native'
import {
  createStyleSheet,
  Input,
  type InputProps,
  MicroBottomSheetScrollView,
  Typography,
  useStyleSheet,
} from '~/shared/ui/uikit'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {WarningMessageAlert} from '../WarningMessageAlert'
import {DateTimeRow} from './DateTimeRow'
import {FORM_FIELD_KEYS, getPlainFieldValue} from './formValues'
import {OfferModalFooter} from './OfferModalFooter'
import {OfferModalHeader} from './OfferModalHeader'
import {OfferResponseModal} from './OfferResponseModal'
import {OrderOfferHowItWorksModal} from './OrderOfferHowItWorksModal'
import type {OfferAnswer, OfferContentProps, OfferDetail} from './offerRecords'
import {type OfferForm, useOfferForm} from './useOfferForm'
import {useOfferModalFooterActions} from './useOfferModalFooterActions'
import {useScrollDividers} from './useScrollDividers'

const ROOM_ABOVE_KEYBOARD = 24

/** The conditions as the server asks for them, one field for each. */
export function OfferModalForm(props: OfferContentProps) {
  const styles = useStyleSheet(styleSheet)
  const {orderId, source, onClose} = props
  const {
    offer,
    statusBlock,
    title,
    subtitle,
    subtitleAction,
    warningMessage,
    detailsBlocks,
    actions,
    actionsStyle,
  } = props.orderOfferEditForm
  // Called before the footer actions, which get this form with onSuccess added, so the fields and
  // the sending work on the same values.
  const form = useOfferForm(props)
  const [showsInfo, setShowsInfo] = useState(false)
  // Set once a sent offer has come back with a main message. The response sheet is shown for as
  // long as it is here.
  const [answer, setAnswer] = useState<OfferAnswer>()
  // The two flags are split between the parts around the scroll view: the top divider belongs to
  // the header, the bottom one to the footer.
  const {scrollHandler, showTopDivider, showBottomDivider} = useScrollDividers()
  const {scrollRef, contentRef, onRowFocusChange, onScrollViewLayout} = useFocusedRowInView()
  // The props are spread first, so that the callback and the form given here win over props of the
  // same name.
  const {handleFooterAction, loadingKey} = useOfferModalFooterActions({
    ...props,
    onShowInfoModal: () => setShowsInfo(true),
    // An answer that was lost has left no words: the offer itself then shows beneath the sheet.
    form: {...form, onSuccess: sent => (sent.mainMessage ? setAnswer(sent) : onClose())},
  })

  // Sent once, on mounting, so it carries the values that the form opened with and not what is
  // typed later.
  useMount(() =>
    OrderOffersAnalytics.OrderOfferFormShow({
      order_id: orderId,
      from_page: source.toLowerCase(),
      order_offer_details: form.valuesText,
      order_offer_id: offer?.id,
      order_offer_status: statusBlock?.title,
    }),
  )

  // Closes the response sheet and then the form beneath it. Since onClose gets no argument here,
  // OfferModal has nothing left to run after its sheet has closed.
  function finish() {
    setAnswer(undefined)
    onClose()
  }

  // Within a block the date and the time come first, wherever its details list them, and the other
  // fields follow in the order given. The views that are measured have collapsable={false},
  // because React Native may otherwise drop a view that only does layout from the native tree and
  // leave its ref nothing to measure.
  return (
    <KeyboardWrapper keyboardVerticalOffset={ROOM_ABOVE_KEYBOARD}>
      <OfferModalHeader
        statusBlock={statusBlock}
        title={title}
        showDivider={showTopDivider}
        compact={form.isCompact}
      />
      <MicroBottomSheetScrollView ref={scrollRef} onScroll={scrollHandler} onLayout={onScrollViewLayout}>
        <View ref={contentRef} collapsable={false} style={styles.content}>
          {!!subtitle && (
            <View>
              <Typography font="BodyL" color="g450">
                {subtitle}
              </Typography>
              {!!subtitleAction && (
                <Typography
                  role="link"
                  font="BodyL"
                  color="zelkoBrand"
                  style={styles.link}
                  onPress={() => handleFooterAction(subtitleAction)}
                >
                  {subtitleAction.label}
                </Typography>
              )}
            </View>
          )}
          <WarningMessageAlert warningMessage={warningMessage} />
          {detailsBlocks?.map((block, index) => (
            <View key={block.title ?? index} style={styles.block}>
              {!!block.title && <Typography font="HeadingS">{block.title}</Typography>}
              {!!block.subtitle && <Typography color="g450">{block.subtitle}</Typography>}
              <DateTimeRow details={block.details ?? []} form={form} />
              {block.details?.filter(isText).map(detail => (
                <TextField
                  key={detail.key}
                  detail={detail}
                  form={form}
                  orderId={orderId}
                  onFocusChange={onRowFocusChange}
                />
              ))}
            </View>
          ))}
        </View>
      </MicroBottomSheetScrollView>
      <OfferModalFooter
        actions={actions}
        orientation={actionsStyle}
        loadingKey={loadingKey}
        compact={form.isCompact}
        showDivider={showBottomDivider}
        onAction={handleFooterAction}
      />
      {!!answer && (
        <OfferResponseModal
          response={answer}
          orderId={orderId}
          detailsJson={form.valuesText}
          onClose={finish}
        />
      )}
      <OrderOfferHowItWorksModal
        orderId={orderId}
        fromPage={source.toLowerCase()}
        orderOfferId={offer?.id}
        detailsJson={form.valuesText}
        visible={showsInfo}
        onClose={() => setShowsInfo(false)}
      />
    </KeyboardWrapper>
  )
}

/**
 * Has to exclude the very keys that DateTimeRow looks for. If one were forgotten here, its detail
 * would be drawn twice, once as a picker and once as a text field.
 */
const isText = ({key}: OfferDetail) =>
  key !== FORM_FIELD_KEYS.START_DATE && key !== FORM_FIELD_KEYS.START_TIME

/**
 * Props that depend on the key of a detail. A key that is not listed gives undefined, and
 * spreading that adds nothing, so it becomes a plain text field. Infinity sets no upper limit to
 * the lines of a description.
 */
const KINDS_OF_FIELD = new Map<string, InputProps>([
  ['PRICE', {keyboardType: 'numeric', unit: '₽'}],
  ['DESCRIPTION', {multiline: true, numberOfLines: 3, maxNumberOfLines: Number.POSITIVE_INFINITY}],
])

function TextField({
  detail: {key, label, comment},
  form,
  orderId,
  onFocusChange,
}: {
  detail: OfferDetail
  form: OfferForm
  orderId: string
  /**
   * Gets the row that has taken the focus, and null when it loses it.
   */
  onFocusChange(row: View | null): void
}) {
  const row = useRef<View>(null)
  // An error is shown in place of the comment, which comes back as soon as the form no longer
  // holds an error for this key.
  const error = form.errors.get(key)
  // Both events carry the same pair, so the start and the end of an input can be matched.
  const field = {field_id: key, order_id: orderId}
  return (
    <View ref={row} collapsable={false}>
      <Input
        {...KINDS_OF_FIELD.get(key)}
        label={label ?? ''}
        placeholder={label ?? ''}
        value={getPlainFieldValue(form.values.get(key))}
        description={error ?? comment}
        invalid={!!error}
        showErrorIcon={false}
        onChangeText={text => form.change(key, text)}
        onFocus={() => {
          // The row around the input is handed over, so that its label and the text beneath it
          // count as part of what has the focus.
          onFocusChange(row.current)
          OrderOffersAnalytics.OrderOfferFormInputStart(field)
        }}
        onBlur={() => {
          onFocusChange(null)
          OrderOffersAnalytics.OrderOfferFormInputEnd(field)
        }}
      />
    </View>
  )
}

/**
 * Without alignSelf the link would stretch over the whole line, and a tap on the empty space
 * beside its words would set it off.
 */
const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[5], paddingHorizontal: grids.containerHorizontalContent, paddingBottom: spaces[4]},
  link: {alignSelf: 'flex-start'},
  block: {gap: spaces[3]},
}))
