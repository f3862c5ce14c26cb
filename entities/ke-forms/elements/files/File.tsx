/*
 * Lets the user attach photos to a form field from the gallery or the camera, up to a limit. The
 * plus tile opens a menu, and the chosen source closes it, waits, starts a picker and passes the
 * photos on to `useFileEntries`. That hook holds the entries and the error text. `FileItem` draws
 * an entry, and its callbacks lead back to the hook by the entry's key.
 */
import {useMount, useWriteOnce} from '@vandro/hooks'
import {noop, sleep} from '@vandro/utils'
import {Pressable, StyleSheet, View} from 'react-native'
import {os} from '~/platform/os'
import {photoPicker} from '~/platform/photoPicker'
import type {PickedPhoto} from '~/platform/photoPicker/contract'
import {AttachFiles, TextRow, TOKENS, Typography, useModalSheet} from '~/shared/ui/uikit'
import {responseToFile} from '~/shared/ui/uikit/components/ImagePickers/pickedFile'
import {Icon24Camera, Icon24Upload} from '~/shared/ui/uikit/icons'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {FILE_BOTTOM_MENU_ITEM_LOCATOR, FILE_ERROR_LOCATOR} from '../../locators'
import {usePlace} from '../../state/stepContext'
import {ElementModal} from '../sheets/ElementModal'
import {FileItem} from './FileItem'
import {ImageCrop} from './ImageCrop'
import {useFileEntries} from './useFileEntries'

/** A picker can't open while the menu's window is still going away. */
const MODAL_COMPLETELY_CLOSED_TIMING = os.select({ios: 600, android: 350})

/**
 * With a margin on both sides a tile takes 101 + 2 * 7 = 115. The row's negative margin cancels
 * the outer ones, so the first tile lines up with the label.
 */
const TILE_SIZE = 101
const TILE_MARGIN = 7

export function File({element}: ElementProps<'File'>) {
  const files = useFileEntries(element)
  const menu = useModalSheet()
  // A record without a limit takes one file.
  const maxFiles = element.maxFiles ?? 1
  const {type, stepId} = useKeForm()
  // Names the element that asks for photos. The same string goes to the pickers and to
  // `lostPhotos` after a restart, so it must not depend on anything that changes between the two.
  // The prefix tells apart elements with equal ids in different copies of a group.
  const purpose = [type, stepId, usePlace().namePrefix, element.id].join('/')

  // Takes a function, so that the caller decides when the picker starts. A camera without a result
  // gives `[undefined]`, which is skipped.
  async function add(pick: () => Promise<(PickedPhoto | undefined)[]>) {
    for (const photo of await pick()) if (photo) files.add(responseToFile(photo))
  }

  // A registration goes on where it was, also when the system has ended the app behind the camera.
  useMount(() => void add(() => photoPicker.lostPhotos({purpose})).catch(noop))

  // A second tap on the closing menu would open a second picker.
  const [attach] = useWriteOnce(async (pick: Parameters<typeof add>[0]) => {
    // The order matters: close, wait for the window to go, then open the picker. `add` isn't
    // awaited, so `attach` ends once the picker has been started and not when the photos come.
    menu.close()
    await sleep(MODAL_COMPLETELY_CLOSED_TIMING)
    void add(pick)
  })

  const sources = [
    {
      label: 'Загрузить из галереи',
      Icon: Icon24Upload,
      // Entries count whatever their upload state, so with a maximum of 3 and two still loading
      // the limit is 1. The plus tile is hidden when no place is left, which keeps the menu from
      // being opened with a limit of 0.
      pick: () => ImageCrop.launchImageLibrary({purpose, limit: maxFiles - files.entries.length}),
    },
    {
      label: 'Сделать фото',
      Icon: Icon24Camera,
      // An iPhone crops only to a square, and would cut a diploma off.
      pick: async () => [await ImageCrop.launchCamera({purpose, isCropped: os.name === 'android'})],
    },
  ]

  // The menu stands outside the condition of the plus tile, so it stays mounted when the last
  // place is filled.
  return (
    <View style={styles.element}>
      {!!element.label && (
        <Typography font="HeadingS" color="g500" style={styles.label}>
          {element.label}
        </Typography>
      )}
      <View style={styles.tiles}>
        {files.entries.map(entry => (
          <View key={entry.key} style={styles.tile}>
            <FileItem
              entry={entry}
              onDelete={() => files.remove(entry.key)}
              onRetry={file => files.retry(entry.key, file)}
            />
          </View>
        ))}
        {files.entries.length < maxFiles && (
          <View style={styles.tile}>
            <AttachFiles type="plus" size="m" helpText="Фото" backgroundMode="white" onPress={menu.open} />
          </View>
        )}
      </View>
      {!!files.error && (
        <Typography testID={FILE_ERROR_LOCATOR} color="error300">
          {files.error}
        </Typography>
      )}

      <ElementModal {...menu.props} type="contentHeight">
        {sources.map(({label, Icon, pick}) => (
          <Pressable
            key={label}
            role="button"
            testID={FILE_BOTTOM_MENU_ITEM_LOCATOR}
            style={styles.source}
            onPress={() => attach(pick)}
          >
            <TextRow leading={<Icon color={TOKENS.colors.g500} />}>{label}</TextRow>
          </Pressable>
        ))}
      </ElementModal>
    </View>
  )
}

const styles = StyleSheet.create({
  element: {marginTop: 16},
  label: {marginBottom: 16},
  tiles: {flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -TILE_MARGIN},
  tile: {width: TILE_SIZE, height: TILE_SIZE, margin: TILE_MARGIN},
  source: {paddingHorizontal: 24, paddingVertical: 4},
})
