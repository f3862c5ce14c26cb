/** Lets answers to one kind of request through as they come, except those that a later request's has overtaken. */
function createAnswerOrder(isOpen: () => boolean) {
  let asked = 0
  let answered = 0
  return function ask() {
    asked += 1
    const number = asked
    return {
      isLast: () => isOpen() && number === asked,
      /** Called when the answer has come: whether it is to be shown. */
      accept() {
        answered = Math.max(answered, number)
        return isOpen() && number === answered
      },
    }
  }
}

/** One opening of the search sheet. After `close`, no answer that it has asked for counts. */
export function createOpening() {
  let isOpen = true
  return {
    isReported: false,
    askCount: createAnswerOrder(() => isOpen),
    askSuggests: createAnswerOrder(() => isOpen),
    close() {
      isOpen = false
    },
  }
}

export type Opening = ReturnType<typeof createOpening>
