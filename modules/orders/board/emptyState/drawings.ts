/** Paths on a square of 128. The shapes are filled and outlined, in their order; the lines lie over them. */
export interface Drawing {
  shapes: string[]
  lines: string
}

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0z`

/** An empty tray. */
export const DefaultESImage: Drawing = {
  shapes: ['M30 68l12-28h44l12 28v18a6 6 0 0 1-6 6H36a6 6 0 0 1-6-6z'],
  lines: 'M30 68h20l5 9h18l5-9h20',
}

/** A funnel. */
export const FiltersESImage: Drawing = {
  shapes: ['M32 38h64L72 68v20l-16 9V68z'],
  lines: 'M41 49h46',
}

export const MapESImage: Drawing = {
  shapes: ['M30 44l23-8 22 8 23-8v48l-23 8-22-8-23 8z'],
  lines: 'M53 36v48M75 44v48',
}

/** A name plate on a nail. */
export const SpecialtiesESImage: Drawing = {
  shapes: ['M36 54h56a6 6 0 0 1 6 6v26a6 6 0 0 1-6 6H36a6 6 0 0 1-6-6V60a6 6 0 0 1 6-6z', circle(64, 32, 4)],
  lines: 'M45 54l16-19M83 54L67 35M44 68h40M52 79h24',
}

export const BanESImage: Drawing = {shapes: [circle(64, 64, 32)], lines: 'M42 42l44 44'}

/** A clock. */
export const WorkingHoursESImage: Drawing = {shapes: [circle(64, 64, 32)], lines: 'M64 45v19l13 9'}

export const LoupeESImage: Drawing = {
  shapes: ['M78 70l17 17a5.5 5.5 0 0 1-8 8L70 78z', circle(57, 57, 25)],
  lines: 'M43 56a14 14 0 0 1 13-13',
}
