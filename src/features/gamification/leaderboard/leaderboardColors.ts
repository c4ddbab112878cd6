/** Gold, silver and bronze. */
export const RANK_COLORS = ["#FFD700", "#C0C0C0", "#CD7F32"] as const;
export const RANK_BG = ["rgba(255,215,0,0.12)", "rgba(192,192,192,0.08)", "rgba(205,127,50,0.08)"] as const;

export const ACCENT_GREEN = "#10B981";
export const ACCENT_RED = "#EF4444";

/** Blue marks whatever is the user's own. */
export const USER_HIGHLIGHT_GRADIENT = ["rgba(0,102,255,0.12)", "rgba(0,184,255,0.06)"] as const;
export const USER_BORDER = "rgba(0,140,255,0.45)";
