/*
 * Draws one attached file by the state of its upload: the server's picture once uploaded, a
 * spinner while loading, and otherwise the local photo under a retry overlay. It holds no state;
 * removal and retry go to the owner through callbacks.
 */
import {StyleSheet, View} from 'react-native'
import {usePPDocImage} from '~/entities/ke-profile-entity'
import {AttachFiles, TOKENS, Typography} from '~/shared/ui/uikit'
import type {PickedFile} from '~/shared/ui/uikit/components/ImagePickers'
import {Icon24Refresh} from '~/shared/ui/uikit/icons'
import type {FileEntry} from './useFileEntries'

interface Props {
  entry: FileEntry
  onDelete(): void
  onRetry(file: PickedFile): void
}

export function FileItem({entry, onDelete, onRetry}: Props) {
  // The picture is loaded by a hook, which can't be called conditionally. Its own component lets
  // it run for uploaded entries only.
  if (entry.status === 'uploaded') return <PpDocItem ppdocId={entry.ppdocId} onDelete={onDelete} />
  if (entry.status === 'loading') {
    return (
      <View testID="PpDocItem/Preview">
        <AttachFiles type="loading" size="m" />
      </View>
    )
  }
  // What remains still has its local file, which serves as the preview and is handed back for the
  // next try.
  return (
    <>
      <AttachFiles
        type="preview"
        size="m"
        imgPreview={{uri: entry.file.uri}}
        hasCloseButton
        onClose={onDelete}
        onPress={() => onRetry(entry.file)}
      />
      <View style={styles.retry}>
        <Icon24Refresh color={TOKENS.colors.g100} />
        <Typography font="BodyS" color="g100" style={styles.retryText}>
          Повторить загрузку
        </Typography>
      </View>
    </>
  )
}

/** The document as the server has it. It can be taken away also when its picture doesn't come. */
function PpDocItem({ppdocId, onDelete}: {ppdocId: string; onDelete(): void}) {
  // The first `uri` changes the key and so mounts a new tile. A later change from one `uri` to
  // another keeps the key and the tile.
  const uri = usePPDocImage(ppdocId, false)
  return (
    <View testID="PpDocItem">
      <AttachFiles
        // The tile takes its picture only once.
        key={uri ? 'shown' : 'awaited'}
        type="preview"
        size="m"
        imgPreview={uri ? {uri} : undefined}
        hasCloseButton
        onClose={onDelete}
      />
    </View>
  )
}

/**
 * The overlay covers the whole tile. `pointerEvents: 'none'` lets presses through to the tile
 * below, which has the retry and the close button.
 */
const styles = StyleSheet.create({
  retry: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.m,
    backgroundColor: 'rgba(24, 24, 24, 0.5)',
    pointerEvents: 'none',
  },
  retryText: {marginTop: 4, textAlign: 'center'},
})
