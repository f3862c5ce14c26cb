/** `SEEDS=1000` takes more of them, and `FIRST_SEED=5000` others. */
export function seeds(usual: number) {
  const first = Number(process.env.FIRST_SEED ?? 1)
  return Array.from({length: Number(process.env.SEEDS ?? usual)}, (_, index) => first + index)
}
