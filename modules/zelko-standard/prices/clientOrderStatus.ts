// No screen reaches this.
import {NBSP} from '@vandro/utils'

/**
 * A missing record or a null status belongs to neither list, so both checks answer false for it.
 */
type WithStatus = {status?: string | null} | null | undefined

const CURRENT = ['AVAILABLE', 'AVAILABLE_TO_PREMIUM']
const ENDED = ['TIME_OUT', 'PREP_REJECT', 'CLIENT_REJECT', 'CLIENT_ABORTED']

export const isZelkoStandard = (record: WithStatus) => CURRENT.includes(record?.status ?? '')

/**
 * Not the negation of `isZelkoStandard`: a status outside both lists fails both checks.
 */
export const wasZelkoStandard = (record: WithStatus) => ENDED.includes(record?.status ?? '')

/**
 * Leaving out `isAppointed` counts as not appointed, and the status alone decides.
 */
export const isZelkoStandardWithoutAppointed = (record: WithStatus, isAppointed?: boolean) =>
  !isAppointed && isZelkoStandard(record)

/** Addressed to the client. */
export const getAlertContent = (canWriteNow: boolean) =>
  canWriteNow
    ? `Чтобы изменить детали задачи, напишите специалисту в${NBSP}чат`
    : `Если что-то изменится в${NBSP}задаче, вы${NBSP}сможете договориться об${NBSP}этом со${NBSP}специалистом в${NBSP}чате`

export const goToChatText = 'Открыть чат'
