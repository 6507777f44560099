export const SaveFormat = { JPEG: 'jpeg' };

/** Leaves the picture as it is. */
export const ImageManipulator = {
  manipulate: (uri: string) => ({
    resize: () => ({ renderAsync: async () => ({ saveAsync: async () => ({ uri }) }) }),
  }),
};
