/** In percent. A game without questions counts as flawless. */
export function accuracyOf(correctAnswers: number, totalAnswers: number): number {
  return totalAnswers > 0 ? Math.round((correctAnswers * 100) / totalAnswers) : 100;
}

export function starsFor(accuracy: number): number {
  if (accuracy >= 90) return 3;
  return accuracy >= 70 ? 2 : 1;
}

export function formatCompletionTime(totalTime: number): string {
  const seconds = Math.max(0, Math.floor(totalTime));
  const days = Math.floor(seconds / 86_400);
  const hours = Math.floor(seconds / 3600) % 24;
  const minutes = Math.floor(seconds / 60) % 60;
  if (days > 0) return `${days}d ${hours}h ${minutes}m`;
  if (hours > 0) return `${hours}h ${minutes}m`;
  return minutes > 0 ? `${minutes}m ${seconds % 60}s` : `${seconds}s`;
}
