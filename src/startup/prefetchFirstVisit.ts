// Phones have everything in their bundle; see the browser's version.
export {};
