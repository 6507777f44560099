/** What the widget shows, on either system. The fakes of the widget libraries fill it. */
export const homeScreen: { widget?: { texts: string[]; link?: string } } = {};
