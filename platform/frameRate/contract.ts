export interface FrameRate {
  /** Intervals are in milliseconds. While it runs, a new start only changes them. */
  startMonitor(options: {countInterval: number; reportInterval: number}): void
  stopMonitor(): void
  /** Returns what ends the subscription. */
  onMeasureDataReceive(listener: (event: {measurements: FrameMeasurement[]}) => void): () => void
}

/** A phone's monitor may add fields of its own. */
export interface FrameMeasurement {
  /** Frames in a second. */
  frameCount: number
}
