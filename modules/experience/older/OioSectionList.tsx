// No screen reaches this: records are listed by `OioRecordsList`.
import type {ReactElement} from 'react'
import {SectionList, StyleSheet, View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {Icon24ImageX, Icon24PlusCircleSolid} from '~/shared/ui/uikit/icons'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {DEFAULT_HIT_SLOP, GlobalStyles, INDENTS, Text} from '~/shared/ui/uikit-rke'
import {Tokens} from '~/shared/ui/uikit-rke/tokens/Tokens'
import {DocumentImage, PICTURE_RADIUS} from '../form/DocumentImage'
import {
  DocumentType,
  type OioEditableRecord,
  type OioRecord,
  type OioSection,
  type StoredPhoto,
} from '../records/OioRecord'
import {hasStoredPicture, storedPictureSource, toEditableRecord} from '../records/recordRules'
import {markOf, StatusLine} from './Status'

/**
 * Read once when the module loads, so the styles below and the icon colours share one fixed
 * palette that does not follow a theme.
 */
const {color} = Tokens
const PADDING = INDENTS.NEW_PADDING
const CARD_RADIUS = 16

/**
 * `SectionList` takes its rows from `data`, so whoever builds a section must fill it; `records`
 * alone shows no rows. The rest of the section stays beside it because a press needs the whole of
 * it: the header hands it over as a new record, and a row merges it with its own record.
 */
export type ListedSection = OioSection & {data: OioRecord[]}

interface Props {
  sections: ListedSection[]
  /** Given the section itself for a new record. */
  onRecordAddPress(record: OioEditableRecord): void
  footer?: ReactElement
}

/** Each section is one white card, made of its header and its rows. */
export function OioSectionList({sections, onRecordAddPress, footer}: Props) {
  return (
    <SectionList
      sections={sections}
      stickySectionHeadersEnabled={false}
      contentContainerStyle={useEndAboveBar(styles.list)}
      keyExtractor={({id}) => String(id)}
      renderSectionHeader={({section}) => (
        <SectionCard section={section} onAdd={() => onRecordAddPress(section)} />
      )}
      renderItem={({item, index, section}) => (
        <Card
          record={item}
          isLast={index === section.data.length - 1}
          onPress={() => onRecordAddPress(toEditableRecord(section, item))}
        />
      )}
      ItemSeparatorComponent={RecordSeparator}
      ListFooterComponent={footer}
    />
  )
}

/**
 * Draws the top of a card. Without rows nothing below would close the card, so the header takes
 * the bottom corners and margin too. With 0 rows it rounds all four corners; with 2 rows the
 * header rounds the top, the row at index 0 nothing, and the row at index 1, which equals 2 - 1,
 * the bottom.
 */
function SectionCard({section: {title, data}, onAdd}: {section: ListedSection; onAdd(): void}) {
  return (
    <View style={[styles.row, styles.cardTop, data.length === 0 && styles.cardBottom]}>
      <Text header22 style={styles.shrinking}>
        {title}
      </Text>
      <TouchableOpacity
        hitSlop={DEFAULT_HIT_SLOP}
        accessibilityRole="button"
        accessibilityLabel="Добавить новую запись"
        accessibilityHint={`Добавить новую запись в разделе ${title}`}
        onPress={onAdd}
      >
        <Icon24PlusCircleSolid color={color.g500} />
      </TouchableOpacity>
    </View>
  )
}

/**
 * Reads the record's plain values. The section's form is merged in by the caller's `onPress`, so
 * drawing a row does not need it.
 */
function Card({record, isLast, onPress}: {record: OioRecord; isLast: boolean; onPress(): void}) {
  const {inputValue, photoValue} = record.elements
  return (
    <TouchableOpacity
      style={[styles.row, isLast && styles.cardBottom]}
      accessibilityRole="button"
      accessibilityLabel={inputValue}
      accessibilityHint="Перейти к редактированию"
      onPress={onPress}
    >
      <View style={[styles.shrinking, styles.texts]}>
        <Text>{inputValue}</Text>
        <StatusLine text={record.status.caption} mark={markOf(record)} />
      </View>
      <OioCardPhoto photo={photoValue} />
    </TouchableOpacity>
  )
}

function OioCardPhoto({photo}: {photo?: StoredPhoto}) {
  // This test has to come first: `CHECKED` is not a stored kind, so the next test would give it
  // the dashed placeholder.
  if (photo?.documentType === DocumentType.CHECKED) return null
  // A missing photo passes the test above, since undefined is not `CHECKED`, and gets its
  // placeholder here.
  if (!hasStoredPicture(photo)) {
    return (
      <View style={[styles.photo, styles.noPhoto, GlobalStyles.centeredContent]} testID="oio_no_photo">
        <Icon24ImageX color={color.g300} />
      </View>
    )
  }
  // `hasStoredPicture` goes by `documentType` and not by `uri`, so `source` can be undefined here
  // when the address is missing.
  return (
    <View style={styles.photo}>
      <DocumentImage source={storedPictureSource(photo)} isVisible={photo?.toggle} />
    </View>
  )
}

/**
 * The outer view paints the card's colour over the full width; without it the list's background
 * would show at both ends of the inset line.
 */
function RecordSeparator() {
  return (
    <View style={styles.separator}>
      <View style={styles.line} />
    </View>
  )
}

/**
 * The gap between cards is the margin in `cardBottom`, so just one part of a card may carry that
 * style: the last row, or the header of an empty section.
 */
const styles = StyleSheet.create({
  list: {paddingTop: INDENTS.NEW_PADDING_HALVED},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: INDENTS.NEW_SMALL_PADDING,
    padding: PADDING,
    backgroundColor: color.g100,
  },
  cardTop: {borderTopLeftRadius: CARD_RADIUS, borderTopRightRadius: CARD_RADIUS},
  cardBottom: {
    borderBottomLeftRadius: CARD_RADIUS,
    borderBottomRightRadius: CARD_RADIUS,
    marginBottom: INDENTS.NEW_PADDING_HALVED,
  },
  shrinking: {flexShrink: 1},
  texts: {gap: INDENTS.NEW_TINY_PADDING},
  photo: {width: 56, height: 56},
  noPhoto: {borderRadius: PICTURE_RADIUS, borderWidth: 1, borderStyle: 'dashed', borderColor: color.g300},
  separator: {paddingHorizontal: PADDING, backgroundColor: color.g100},
  line: {height: 1, backgroundColor: color.g250},
})
