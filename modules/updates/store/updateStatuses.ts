/** The installed build must not be used any more. */
export const UPDATE_TYPE_REQUIRED = 'required'
export const UPDATE_TYPE_RECOMMENDED = 'recommended'
export const UPDATE_TYPE_PRESENT = 'present'
export const UPDATE_TYPE_NONE = 'none'

/** What the server says of the installed build. */
export interface UpdateAvailabilityInfo {
  status: string
  message?: string
}

// The states of the store's own update inside an app. The check doesn't use them: it opens the store's page.

export enum UpdateType {
  FLEXIBLE = 'flexible',
  IMMEDIATE = 'immediate',
}

export enum UpdateStatus {
  UNKNOWN = 0,
  PENDING = 1,
  DOWNLOADING = 2,
  INSTALLING = 3,
  INSTALLED = 4,
  FAILED = 5,
  CANCELED = 6,
  DOWNLOADED = 7,
}

export enum UpdateAvailability {
  UNKNOWN = 0,
  UPDATE_NOT_AVAILABLE = 1,
  UPDATE_AVAILABLE = 2,
  DEVELOPER_TRIGGERED_UPDATE_IN_PROGRESS = 3,
}
