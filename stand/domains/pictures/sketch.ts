/** A picture before it is painted, and how large it becomes; the other side follows. */
export interface Sketch {
  svg: string
  fitTo: {mode: 'width' | 'height'; value: number}
}

/** Gives the sketch of a file below one address, or null where there is no such picture. */
export type Gallery = (file: string) => Sketch | null
