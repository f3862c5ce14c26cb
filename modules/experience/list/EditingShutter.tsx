/*
 * Shows the editor of one record in a sheet, with its title and buttons in the header, the fields
 * in the body and the save button in the footer. The form and its actions come from
 * `useOioRecordDetails`; this component connects them to the sheet and keeps no state of the
 * record itself. A closing by hand goes straight to `onClose`, while a finished save or deletion
 * reaches `onDone` through a check that the sheet is still open.
 */
import {useIsMounted} from '@vandro/hooks'
import {IS_IOS, useIsCrampedByKeyboard} from '@vandro/utils-rn'
import {useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {BottomBlock} from '~/modules/portfolio'
import {TouchableOpacity} from '~/platform/touch'
import {TOKENS} from '~/shared/ui/uikit'
import {Icon24Trash, Icon24XClose} from '~/shared/ui/uikit/icons'
import {
  CustomActivityIndicator,
  INDENTS,
  keyboardProps,
  ModalShutter,
  ModalShutterContainerHeight,
  type ModalShutterHandle,
  Text,
} from '~/shared/ui/uikit-rke'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'
import {RecordFields} from '../form/RecordFields'
import {SaveText} from '../form/RecordSchema'
import {DELETE_RECORD_BUTTON_LOCATOR} from '../locators'
import type {OioEditableRecord} from '../records/OioRecord'
import {useOioRecordDetails} from './useOioRecordDetails'

const {colors} = TOKENS

interface Props {
  /** Read once: another record needs another sheet. */
  rawRecord: OioEditableRecord
  /**
   * Turns false while the sheet is still mounted, so that it can slide away before its owner
   * removes it.
   */
  isVisible: boolean
  /** By hand. */
  onClose(): void
  /** Saved or deleted. */
  onDone(): void
}

export function EditingShutter({rawRecord, isVisible, onClose, onDone}: Props) {
  // The sheet does the scrolling, so the fields reach a position through this handle.
  const shutter = useRef<ModalShutterHandle>(null)
  const isCramped = useIsCrampedByKeyboard()
  const isMounted = useIsMounted()
  // After a closing by hand another record may be open in the list's sheet by now.
  const finish = () => isVisible && isMounted() && onDone()
  // When an answer arrives after the sheet was hidden or unmounted, `finish` does nothing. The
  // saving or deleting itself is not cancelled by that.
  const {form, isSaving, isDeleting, submit, showDeleteConfirmation} = useOioRecordDetails(rawRecord, finish)

  // Deleting is offered for a record with an id; a new one gets just the close button. The sheet's
  // own close button is hidden below, because this header brings one.
  const header = (
    <View style={styles.header}>
      <Text header22 style={styles.title} testID={`editmode_header_${rawRecord.sectionType}`}>
        {rawRecord.title ?? ''}
      </Text>
      {!!rawRecord.id && (
        <TouchableOpacity
          style={styles.icon}
          testID={DELETE_RECORD_BUTTON_LOCATOR}
          accessibilityRole="button"
          accessibilityLabel="Удалить запись"
          onPress={showDeleteConfirmation}
        >
          <Icon24Trash color={colors.g500} />
        </TouchableOpacity>
      )}
      <TouchableOpacity
        style={styles.icon}
        accessibilityRole="button"
        accessibilityLabel="Закрыть"
        onPress={onClose}
      >
        <Icon24XClose color={colors.g500} />
      </TouchableOpacity>
    </View>
  )

  // The reminder gives way when the keyboard leaves little room. `isSaving` shows on the button,
  // whereas a running deletion is shown by the indicator over the body.
  const footer = (
    <KeyboardAvoidingView
      {...keyboardProps}
      style={styles.footer}
      keyboardVerticalOffset={IS_IOS ? INDENTS.NEW_PADDING_HALVED : 0}
    >
      <BottomBlock
        label="Сохранить"
        subtitle={
          !isCramped && (
            <Text small13 textColor={colors.g450} style={styles.reminder}>
              {rawRecord.id ? SaveText.edit : SaveText.create}
            </Text>
          )
        }
        safeAreaInsets={false}
        isLoading={isSaving}
        onPress={submit}
      />
    </KeyboardAvoidingView>
  )

  return (
    <ModalShutter
      ref={shutter}
      isVisible={isVisible}
      height={ModalShutterContainerHeight.MIDDLE}
      hideCloseButton
      isSafeAreaEnabled
      isFullHeightContent
      header={header}
      headerContainerStyles={styles.headerContainer}
      footer={footer}
      onClose={onClose}
    >
      {isDeleting && <CustomActivityIndicator transparent />}
      <RecordFields
        record={rawRecord}
        form={form}
        isSaving={isSaving}
        scrollTo={offset => shutter.current?.handleScrollTo(offset)}
      />
    </ModalShutter>
  )
}

/**
 * In `footer` the padding of 12 and the margin of -12 cancel out: the box reaches 12 units up over
 * the content without moving the button. `box-none` lets touches in that strip through to the
 * fields beneath; both offsets have to change together.
 */
const styles = StyleSheet.create({
  headerContainer: {
    paddingHorizontal: INDENTS.NEW_PADDING_HALVED,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.g300,
  },
  header: {flex: 1, flexDirection: 'row', alignItems: 'center', paddingVertical: INDENTS.NEW_PADDING_HALVED},
  title: {flex: 1, marginLeft: INDENTS.NEW_PADDING_HALVED},
  icon: {padding: INDENTS.NEW_PADDING_HALVED},
  // Shows the panel's shadow above it, and cuts it off below, where it would fall on the inset.
  footer: {overflow: 'hidden', paddingTop: 12, marginTop: -12, pointerEvents: 'box-none'},
  reminder: {textAlign: 'center'},
})
