/** The font scale that the app must apply itself. It is 1 on phones, whose native text follows the system setting. */
export const textScale: number = 1;
