/*
 * Holds the tiles of a photo field and mirrors the finished ones into the form, where the value is
 * one string of ids joined by commas. A picked photo becomes a 'loading' tile, and `send` then
 * makes it 'uploaded' or 'failed' under the same key. Edits made here pass through `change`, which
 * updates field, ref and state together; a value set from elsewhere comes in through the layout
 * effect.
 */
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import uniqueId from 'lodash/uniqueId'
import {useLayoutEffect, useRef, useState} from 'react'
import type {PickedFile} from '~/shared/ui/uikit/components/ImagePickers'
import {useKeForm} from '../../body/formContext'
import {FORMS_TAGS} from '../../failures'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {KEFormsService} from '../../protocol/KEFormsService'
import {usePlace} from '../../state/stepContext'
import {useField} from '../../state/useField'
import {getValueText} from '../../values/nodes'

/**
 * The key is local and outlives a change of status. Unfinished tiles keep their file, so a failed
 * one can be sent again.
 */
export type FileEntry = {key: string} & (
  | {status: 'uploaded'; ppdocId: string}
  | {status: 'loading' | 'failed'; file: PickedFile}
)

const idsOf = (entries: FileEntry[]) =>
  entries.flatMap(entry => (entry.status === 'uploaded' ? entry.ppdocId : []))

/**
 * Splitting an empty text gives one empty part, which the filter drops, so an empty field has no
 * tiles.
 */
const uploadedEntries = (ids: string) =>
  ids
    .split(',')
    .filter(Boolean)
    .map((ppdocId): FileEntry => ({key: uniqueId(), status: 'uploaded', ppdocId}))

/** The tiles of a File element. Each photo is uploaded at once, and the field lists the ids of those that are there. */
export function useFileEntries(element: KEFormBaseElement) {
  const {type, stepId, step} = useKeForm()
  const {namePrefix} = usePlace()
  const {node, setValue, error} = useField(element)
  const idsInField = getValueText(node)
  const [entries, setEntries] = useState(() => uploadedEntries(idsInField))
  // Uploads end in any order, and each must change the list as it is then.
  const latest = useRef(entries)

  // In a sheet the element is made anew at each opening, and an upload of the one before may end after that.
  useLayoutEffect(() => {
    // After a write by `change` the ref already gives the same ids, so the tiles are not rebuilt
    // under new keys.
    if (idsInField === idsOf(latest.current).join(',')) return
    // The field decides which photos are uploaded, while unfinished ones are known here alone and
    // move behind them. With "a,b" in the field and tiles a and loading x, the list becomes a, b,
    // x.
    latest.current = [
      ...uploadedEntries(idsInField),
      ...latest.current.filter(({status}) => status !== 'uploaded'),
    ]
    setEntries(latest.current)
  }, [idsInField])

  function change(next: FileEntry[]) {
    const ids = idsOf(next).join(',')
    // A new 'loading' tile adds no id, so the form value is written when an upload ends or an
    // uploaded tile is removed.
    if (ids !== idsOf(latest.current).join(',')) setValue(ids, 'STRING')
    latest.current = next
    setEntries(next)
  }

  // A tile removed during its upload matches no key, so the late answer neither brings it back nor
  // adds its id.
  const replace = (entry: FileEntry) =>
    change(latest.current.map(other => (other.key === entry.key ? entry : other)))

  async function send(key: string, file: PickedFile) {
    const request = {type, stepId, prefix: namePrefix, elementId: element.id ?? ''}
    try {
      const ppdocId = (await KEFormsService.saveFile(request, {key: 'file', data: file}))?.ppdocId
      // An answer without an id goes the way of a failed request: it is logged and the tile can be
      // retried.
      if (!ppdocId) throw new Error('The answer names no photo')
      replace({key, status: 'uploaded', ppdocId: String(ppdocId)})
    } catch (failure) {
      chooseErrorLogLevel(
        {...request, error: failure, tags: FORMS_TAGS},
        `${LogTags.KeForms} Failed to upload a photo`,
      )
      replace({key, status: 'failed', file})
    }
  }

  // `send` catches a failed upload, so the outcome is read from the tile. A tile that was removed
  // or is no longer 'failed' gives no message.
  const upload = (key: string, file: PickedFile) =>
    step.waitFor(send(key, file), () =>
      latest.current.some(entry => entry.key === key && entry.status === 'failed')
        ? 'Фото не загрузилось. Повторите загрузку или продолжите без него'
        : undefined,
    )

  return {
    entries,
    error,
    retry(key: string, file: PickedFile) {
      replace({key, status: 'loading', file})
      upload(key, file)
    },
    remove: (key: string) => change(latest.current.filter(entry => entry.key !== key)),
    add(file: PickedFile) {
      const key = uniqueId()
      change([...latest.current, {key, status: 'loading', file}])
      upload(key, file)
    },
  }
}
