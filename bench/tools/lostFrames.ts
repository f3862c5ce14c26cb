const FRAME_MS = 1000 / 60

/** How many frames are missing between those that began at these times. */
export function lostFrames(times: number[]) {
  const gaps = times.slice(1).map((time, index) => time - (times[index] ?? time))
  return gaps.reduce((lost, gap) => lost + Math.max(0, Math.round(gap / FRAME_MS) - 1), 0)
}
