interface SessionService {
  createRefreshJwtTokenWithRetry(): () => Promise<void>
  unauthorizedExceptionHandlerDebounced(error: unknown): void
}

let sessionService: SessionService | undefined

/** Always `AuthTokenService`. Until it is given, a refused call of the mobile API logs nobody out. */
export function initKeApi(service: SessionService) {
  sessionService = service
}

export const getSessionService = () => sessionService
