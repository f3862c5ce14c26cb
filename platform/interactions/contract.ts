export interface Interactions {
  /**
   * Runs the task once the script has nothing more urgent to do, so that it disturbs no touch and no animation.
   * Tasks run in the order in which they were handed over. Returns what calls the task off.
   */
  runAfter(task: () => void, longestWaitMs?: number): () => void
}
