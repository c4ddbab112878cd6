import { cognitoUserPoolsTokenProvider } from "aws-amplify/auth/cognito";
import { createTurns } from "@/lib/turns";

/**
 * The client stores renewed tokens, or drops the stored ones at a refusal, whoever is signed in by then. On a slow
 * network that would undo a sign-out, or put the next user in the last one's account.
 */
export function dropLateRenewals(): void {
  const { authTokenStore, tokenOrchestrator } = cognitoUserPoolsTokenProvider;
  const renew = tokenOrchestrator.getTokenRefresher();
  const running = new Map<string | undefined, ReturnType<typeof renew>>();
  // The client would also answer one user's renewal with another's that is still under way.
  const inTurn = createTurns();

  tokenOrchestrator.setTokenRefresher((request) => {
    const { refreshToken } = request.tokens;
    const renewal =
      running.get(refreshToken) ??
      inTurn(() => renew(request)).finally(async () => {
        running.delete(refreshToken);
        const stored = await authTokenStore.loadTokens();
        if (stored?.refreshToken !== refreshToken) throw new Error("The sign-in ended during its renewal");
      });
    running.set(refreshToken, renewal);
    return renewal;
  });
}
