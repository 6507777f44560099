/** A badge as a tile shows it. All texts are already translated and formatted. */
export interface IAchievementItem {
  /** Passed to the press handler. */
  id: string | number;
  title: string;
  imageUrl: string;
  /** The user has earned it. */
  hasBadge: boolean;
  dateText?: string;
  countText?: string;
}

export interface IAchievementSection {
  title: string;
  badges: IAchievementItem[];
}
