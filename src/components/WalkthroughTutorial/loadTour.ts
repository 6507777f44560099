/** The overlay, the steps and their order are downloaded only by those who take the tour. */
export const loadTour = () => import('./tour/WalkthroughTour');
