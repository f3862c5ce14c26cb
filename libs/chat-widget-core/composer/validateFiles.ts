/*
 * Sorts picked files into accepted and rejected ones in a single pass, and turns the rejections
 * into a message for the user. The check of a file depends on the files accepted before it and on
 * the totals that the caller passes in, so the order of picking matters. A rejection carries the
 * limit that was broken, and the message is built from that number later, without the limits at
 * hand.
 */
import {plural} from '@vandro/utils'
import uniqBy from 'lodash/uniqBy'

/** A limit that is missing or zero is no limit. Sizes are in bytes. */
export interface FileLimits {
  acceptTypes?: string[]
  maxFiles?: number
  maxSize?: number
  maxTotalSize?: number
}

interface PickedFile {
  name?: string
  type: string
  size: number
}

export type FileError =
  | {code: 'FILE_INVALID_TYPE'; constraint: string; value: string}
  | {code: 'FILE_INVALID_MAX_SIZE'; constraint: number; value: number}
  | {code: 'FILE_TOTAL_SIZE_EXCEEDED' | 'FILE_TOTAL_FILES_EXCEEDED'; constraint: number}

export interface FileRejection<File = PickedFile> {
  file: File
  errors: FileError[]
}

/**
 * Cuts to one decimal instead of rounding, so a size is not shown larger than it is: 1,600,000
 * bytes are 1.52 of 1024² and show as 1.5.
 */
export const byteToXByte = (bytes: number, power: number) => Math.trunc((bytes / 1024 ** power) * 10) / 10
export const byteToMbyte = (bytes: number) => byteToXByte(bytes, 2)

/** By the rules of the `accept` attribute of a file input. */
function isAccepted({name = '', type}: PickedFile, acceptTypes: string[]) {
  const mimeType = type.toLowerCase()
  const fits = (rule: string) => {
    if (rule.startsWith('.')) return name.toLowerCase().endsWith(rule)
    return rule.endsWith('/*') ? mimeType.startsWith(rule.slice(0, -1)) : mimeType === rule
  }
  // Some browsers name every dragged file so.
  return mimeType === 'application/x-moz-file' || acceptTypes.some(rule => fits(rule.trim().toLowerCase()))
}

export function validateFiles<File extends PickedFile>(
  files: File[],
  {acceptTypes, maxFiles, maxSize, maxTotalSize}: FileLimits = {},
  {totalFiles = 0, totalSize = 0} = {},
): [accepted: File[], rejections: FileRejection<File>[]] {
  const accepted: File[] = []
  const rejections: FileRejection<File>[] = []

  function errorsOf(file: File): FileError[] {
    // A full list hides the other errors of a file. With a limit of 3 and 2 files already there,
    // the first good file passes (2 + 0) and the next fails (2 + 1). A rejected file takes no
    // place.
    if (maxFiles && totalFiles + accepted.length >= maxFiles) {
      return [{code: 'FILE_TOTAL_FILES_EXCEEDED', constraint: maxFiles}]
    }
    const errors: FileError[] = []
    if (acceptTypes?.length && !isAccepted(file, acceptTypes)) {
      errors.push({code: 'FILE_INVALID_TYPE', constraint: acceptTypes.join(','), value: file.type})
    }
    if (maxSize && file.size > maxSize)
      errors.push({code: 'FILE_INVALID_MAX_SIZE', constraint: maxSize, value: file.size})
    if (errors.length || !maxTotalSize) return errors

    // A file that does not fit leaves room for a smaller one after it: with a limit of 10 and 6
    // taken, a file of 5 fails at 11, and a following one of 4 passes at 10.
    const sizeWithIt = accepted.reduce((sum, {size}) => sum + size, totalSize + file.size)
    return sizeWithIt > maxTotalSize ? [{code: 'FILE_TOTAL_SIZE_EXCEEDED', constraint: maxTotalSize}] : []
  }

  for (const file of files) {
    const errors = errorsOf(file)
    if (errors.length) rejections.push({file, errors})
    else accepted.push(file)
  }
  return [accepted, rejections]
}

function explain({code, constraint}: FileError) {
  switch (code) {
    case 'FILE_INVALID_TYPE':
      return 'Можно прикреплять только картинки'
    case 'FILE_INVALID_MAX_SIZE':
      return `Максимальный размер файла ${byteToMbyte(constraint)}Мб`
    case 'FILE_TOTAL_SIZE_EXCEEDED':
      return `Максимальный размер всех файлов ${byteToMbyte(constraint)}Мб`
    case 'FILE_TOTAL_FILES_EXCEEDED':
      // The words after "не больше" stand in the genitive, hence "файла" for one, unlike in the
      // title below.
      return `Прикрепить за раз можно не больше ${constraint} ${plural(constraint, 'файла', 'файлов', 'файлов')}`
  }
}

/**
 * The title counts files, while the details give one line per kind of error, with the limit from
 * its first occurrence.
 */
export const getFilesValidationErrorMessage = (rejections: FileRejection<unknown>[]) => ({
  title: `Не удалось прикрепить ${rejections.length} ${plural(rejections.length, 'файл', 'файла', 'файлов')}`,
  details: uniqBy(
    rejections.flatMap(({errors}) => errors),
    'code',
  ).map(explain),
})
