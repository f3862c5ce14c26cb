// No screen reaches this.
import {NBSP} from '@vandro/utils'
import {StyleSheet, View} from 'react-native'
import {Icon16AlertCircleSolid, Icon16CheckVerifiedSolid, Icon16ClockSolid} from '~/shared/ui/uikit/icons'
import type {SizedIcon} from '~/shared/ui/uikit/icons/drawIcon'
import {Text} from '~/shared/ui/uikit-rke/text/Text'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {DocumentType, type OioEditableRecord, type OioRecord, OioRecordStatusType} from '../records/OioRecord'

/**
 * Shared by two statuses below, which therefore look the same on screen.
 */
const VERIFIED = {Icon: Icon16CheckVerifiedSolid, color: Tokens.color.success500}

/**
 * The type is partial, so a status may go without an icon; `Status` then draws an empty box of the
 * same size.
 */
const StatusIcon: Partial<Record<OioRecordStatusType, {Icon: SizedIcon; color: string}>> = {
  rejected: {Icon: Icon16AlertCircleSolid, color: Tokens.color.error500},
  inProgress: {Icon: Icon16ClockSolid, color: Tokens.color.g300},
  confirmed: VERIFIED,
  postProgress: VERIFIED,
}

/**
 * The status is part of the `testID`, which tells `confirmed` from `postProgress` although their
 * icons match.
 */
function Status({type}: {type: OioRecordStatusType}) {
  const mark = StatusIcon[type]
  return (
    <View style={styles.mark} testID={`oio_status_${type}`}>
      {mark && <mark.Icon color={mark.color} />}
    </View>
  )
}

/** The tick says that documents were checked, so a confirmed record without any has none. */
export function markOf({status, elements}: OioRecord | OioEditableRecord) {
  // A missing photo or a missing `documentType` counts as `NO_DOCS`. A confirmed record without
  // `photoValue` thus gets no mark, while one with `CHECKED` keeps its tick.
  const lacksDocuments = (elements.photoValue?.documentType ?? DocumentType.NO_DOCS) === DocumentType.NO_DOCS
  // Other statuses keep their mark with or without documents. A new record has no status, so the
  // result is undefined.
  return status?.type === OioRecordStatusType.CONFIRMED && lacksDocuments ? undefined : status?.type
}

/** A small muted text with the mark of a status after it. */
export function StatusLine({text = '', mark}: {text?: string; mark?: OioRecordStatusType}) {
  // The no-break space sets the mark apart from the text.
  return (
    <View style={styles.line}>
      <Text small13 textColor={Tokens.color.g450} style={styles.text}>
        {text + NBSP}
      </Text>
      {mark && <Status type={mark} />}
    </View>
  )
}

const styles = StyleSheet.create({
  mark: {width: 16, height: 16},
  line: {flexDirection: 'row', alignItems: 'center'},
  text: {flexShrink: 1},
})
