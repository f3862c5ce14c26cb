import {NBSP} from '@vandro/utils'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TouchableOpacity} from '~/platform/touch'
import {showAlert} from '~/shared/ui/uikit'
import {Icon16XClose, Icon24Plus} from '~/shared/ui/uikit/icons'
import {GlobalStyles, NativeTouchableType, Text} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {
  DocumentType,
  type OioEditableRecord,
  OioRecordStatusType,
  type PhotoValue,
} from '../records/OioRecord'
import {hasStoredPicture, storedPictureSource} from '../records/recordRules'
import {ButtonSize, CircleButton} from './CircleButton'
import {DocumentImage, PICTURE_RADIUS, PPDocImage} from './DocumentImage'
import {Label, ToggleRow} from './formParts'
import {PhotoPicker} from './PhotoPicker'
import {type Field, useField} from './recordForm'

const TILE_SIDE = 112
const OVERHANG = 8

interface Props {
  field: Field<PhotoValue>
  record: OioEditableRecord
  loading: boolean
  /** A stored "ppdoc" is asked from the server in place of being loaded from its address. */
  fetchesPreview?: boolean
}

export function PhotoFormElement({field, record, loading, fetchesPreview}: Props) {
  const {value, errors, change} = useField(field)
  const [isMenuVisible, setIsMenuVisible] = useState(false)
  const {photo, photoValue: stored} = record.elements
  const showsStored = !!record.id && !value.file && !value.deleted && hasStoredPicture(stored)
  const look = {loading, isVisible: value.toggle}

  const remove = () => change(({file: _, ...rest}) => ({...rest, deleted: hasStoredPicture(stored)}))

  function askAndRemove() {
    if (!showsStored || record.status?.type !== OioRecordStatusType.CONFIRMED) return remove()
    showAlert({
      title: 'Удалить фото?',
      message: `Отметка «Подтверждено документами» пропадёт из${NBSP}анкеты.`,
      positiveButtonText: 'Удалить',
      onPressPositiveButton: remove,
    })
  }

  function drawPicture() {
    if (value.file) return <DocumentImage source={{uri: value.file.uri}} {...look} />
    if (record.id && fetchesPreview && stored?.documentType === DocumentType.PPDOC) {
      return <PPDocImage id={record.id} {...look} />
    }
    return <DocumentImage source={storedPictureSource(stored)} {...look} />
  }

  return (
    <View>
      <Label>{photo.label}</Label>
      <View style={styles.tileHolder}>
        {showsStored || value.file ? (
          <>
            <View style={styles.tile}>{drawPicture()}</View>
            <CircleButton
              size={ButtonSize.ExtraSmall}
              type={NativeTouchableType.raised}
              effectColor={COLORS.g450}
              style={styles.remove}
              hitSlop={OVERHANG}
              accessibilityRole="button"
              accessibilityLabel={`Удалить ${photo.label}`}
              onPress={askAndRemove}
            >
              <Icon16XClose color={COLORS.g100} />
            </CircleButton>
          </>
        ) : (
          <AddPhoto label={photo.label} error={errors?.file} onPress={() => setIsMenuVisible(true)} />
        )}
      </View>
      {!!photo.displayToggle && (
        <ToggleRow
          label={photo.toggleLabel}
          value={value.toggle}
          onChange={toggle => change(current => ({...current, toggle}))}
        />
      )}
      <PhotoPicker
        isVisible={isMenuVisible}
        onClose={() => setIsMenuVisible(false)}
        onNewPhotoChosen={file => change(current => ({...current, file, deleted: false}))}
      />
    </View>
  )
}

function AddPhoto({label, error, onPress}: {label: string; error?: string; onPress(): void}) {
  const color = error ? COLORS.error500 : COLORS.g450
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={`Добавить ${label}`}
      style={[styles.tile, styles.empty, GlobalStyles.centeredContent, {borderColor: color}]}
      onPress={onPress}
    >
      <Icon24Plus color={color} />
      {!!error && (
        <Text small13 textColor={color} style={styles.error}>
          {error}
        </Text>
      )}
    </TouchableOpacity>
  )
}

const styles = StyleSheet.create({
  // Takes in the overhanging button: Android passes no touch to what lies outside its parent.
  tileHolder: {alignSelf: 'flex-start', paddingTop: OVERHANG, paddingRight: OVERHANG},
  tile: {width: TILE_SIDE, height: TILE_SIDE},
  empty: {borderRadius: PICTURE_RADIUS, borderWidth: 1, borderStyle: 'dashed'},
  error: {marginTop: 4, textAlign: 'center'},
  remove: {position: 'absolute', top: 0, right: 0, backgroundColor: COLORS.g500},
})
