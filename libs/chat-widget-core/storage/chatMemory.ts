const maps = new Set<Map<string, unknown>>()

/** What the chats hold as long as the app runs and the same person uses it, by chat or message. */
export function chatMemory<Value>() {
  const map = new Map<string, Value>()
  maps.add(map)
  return map
}

export function forgetChatMemory() {
  for (const map of maps) map.clear()
}
