interface SessionService {
  createRefreshJwtTokenWithRetry(): () => Promise<void>
  unauthorizedExceptionHandlerDebounced(error: unknown): void
}

let sessionService: SessionService | undefined

/** From now on a refused session ends in a log-out, so the service must have its log-out hook by then. */
export function initKeApi(service: SessionService) {
  sessionService = service
}

export const getSessionService = () => sessionService
