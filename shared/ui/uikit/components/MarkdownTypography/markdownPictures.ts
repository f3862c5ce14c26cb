/** A square where the size is unknown. */
export const getAspectRatio = (width: number, height: number) => width / (height || 1) || 1
