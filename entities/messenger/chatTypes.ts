/*
 * Tells kinds of messenger chat apart by comparing a chat's type strictly with shared constants;
 * callers may pass a missing type without checking it first.
 */
import {
  CONTAINER_TYPE_MSNGR_ADMIN_PREP,
  CONTAINER_TYPE_MSNGR_PREP_CLIENT,
  CONTAINER_TYPE_MSNGR_SUPPORT_CHAT,
} from '@vandro/ke-common/constants/appConstants'

export const isChatTypeClientChat = (type?: string | null) => type === CONTAINER_TYPE_MSNGR_PREP_CLIENT

/** With support, about one order. */
export const isChatTypeOrderSupportChat = (type?: string | null) => type === CONTAINER_TYPE_MSNGR_ADMIN_PREP

export const isChatTypeSupportChat = (type?: string | null) => type === CONTAINER_TYPE_MSNGR_SUPPORT_CHAT
