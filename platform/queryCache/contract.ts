/**
 * A browser makes the query cache ask again whenever its tab is shown or its connection returns, and hold requests
 * back meanwhile. A phone does neither. Start-up calls this before the first query.
 */
export type QuietQueryCache = () => void
