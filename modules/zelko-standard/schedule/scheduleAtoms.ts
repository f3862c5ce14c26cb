import {accountAtom} from '@vandro/ke-common/account/accountState'
import type {Row, TimeSlot} from './scheduleForm'

// The schedule's three sheets lie on routes of their own, and hand each other these.

export const timePickerTargetAtom = accountAtom<Row | undefined>(undefined)
export const timePickerInitialAtom = accountAtom<TimeSlot | undefined>(undefined)
export const timePickerResultAtom = accountAtom<TimeSlot | undefined>(undefined)

interface ResponseScreenData {
  title?: string | null
  description?: string | null
  button?: {text?: string | null; deeplink?: string | null} | null
}

export const responseScreenDataAtom = accountAtom<ResponseScreenData | null>(null)
