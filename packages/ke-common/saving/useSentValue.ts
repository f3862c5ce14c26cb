import {useAtomValue} from 'jotai'
import {savesOf} from './savesOf'

const NO_SUBJECT = ''

/**
 * What was last sent of a subject, as long as loads may not tell of it. A form that began with what is loaded would undo
 * the save that is under way.
 */
export function useSentValue<Value>(subject: string | undefined) {
  const newest = useAtomValue(savesOf(subject ?? NO_SUBJECT).newestAtom)
  return newest?.value as Value | undefined
}
