/** What the photos of orders can show. The picture host draws them when they are asked for. */
export const PHOTO_SUBJECTS = [
  'plumbing',
  'electrics',
  'walls',
  'floor',
  'furniture',
  'appliance',
  'fridge',
  'window',
  'room',
  'garden',
  'car',
  'nails',
  'hair',
  'makeup',
  'computer',
  'phone',
  'website',
  'clothes',
  'cake',
  'pet',
  'dog',
  'instrument',
  'blackboard',
  'notebook',
  'textbooks',
] as const

export type PhotoSubject = (typeof PHOTO_SUBJECTS)[number]

/**
 * The base name of a picture file: the app adds the size that it wants, such as "-w620.jpg". Further looks at the same
 * thing are taken from nearer.
 */
export const photoName = (subject: PhotoSubject, variant: number, look = 0) =>
  `/photos/${subject}-${variant}${look ? `.${look}` : ''}`

/** Every third photo is upright, since people take both kinds. */
export const photoSize = (variant: number) =>
  variant % 3 === 0 ? {width: 1200, height: 1600} : {width: 1600, height: 1200}
