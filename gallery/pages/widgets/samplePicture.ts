/** The address of a small landscape, so that the samples need no network. */
export const samplePicture = (sky: string, hill: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 12 12"><path d="M0 0h12v12H0z" fill="${sky}"/>` +
      `<circle cx="8.5" cy="3.5" r="1.5" fill="#fff"/><circle cx="4" cy="15" r="8" fill="${hill}"/></svg>`,
  )}`;
