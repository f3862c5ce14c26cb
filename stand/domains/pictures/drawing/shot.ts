/** What differs from one photo of a subject to the next. */
export interface Shot {
  pick<Choice>(first: Choice, ...others: Choice[]): Choice
  /** From 0 to 1. */
  random(): number
}

/** The same choices for the same variant, whenever it is drawn: the numbers are those of Lehmer's generator. */
export function shotOf(variant: number): Shot {
  let state = (variant + 1) * 48271
  const random = () => {
    state = (state * 48271) % 2147483647
    return state / 2147483647
  }
  return {
    random,
    pick: (first, ...others) => [first, ...others][Math.floor(random() * (others.length + 1))] ?? first,
  }
}
