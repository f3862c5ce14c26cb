/** Tells the specialist of photos that can't be read. A camera or gallery without access is for the caller to tell. */
export interface PhotoPicker {
  /**
   * Opens the camera, after asking for its permission where needed. Nothing comes when the specialist cancels; a
   * camera that the app may not use gives a failure with the code "camera_permission".
   */
  takePhoto(options?: PhotoOptions & {camera?: 'back' | 'front'}): Promise<PickedPhoto | undefined>
  /** Opens the gallery. The list is empty when the specialist cancels. */
  choosePhotos(options?: PhotoOptions & {limit?: number}): Promise<PickedPhoto[]>
  /**
   * Android may end the app while the specialist is in the camera, and start it anew. The photo is then given, once, to
   * the same purpose. One without a purpose is dropped: its screen has gone with the app.
   */
  lostPhotos(options: PhotoOptions & {purpose: string}): Promise<PickedPhoto[]>
}

/** Under it the purpose of a photo is stored while it is being taken. */
export const PURPOSE_KEY = 'photoPurpose'

export interface PhotoOptions {
  /** Names who takes the photo. See `lostPhotos`. */
  purpose?: string
  /** Lets the specialist crop the photo, on an iPhone only to a square. The gallery then gives only one. */
  isCropped?: boolean
  /** From 0 to 1. */
  quality?: number
  /** A larger photo is made smaller until it fits, upright or on its side. */
  maxSize?: {width: number; height: number}
}

/**
 * Of photos that are only looked at: enough to see a crack by. Ten at a camera's full size would not leave within any
 * time on a weak network. A long screenshot keeps its width, or nobody could read it.
 */
export const SENT_SIZE = {quality: 0.8, maxSize: {width: 1440, height: 8000}}

/** Always a JPEG file. */
export interface PickedPhoto {
  uri: string
  type: string
  name?: string
  /** In bytes. */
  size?: number
  width: number
  height: number
}
