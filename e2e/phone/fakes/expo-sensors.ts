type Listener = (acceleration: { x: number; y: number; z: number }) => void;

const listeners = new Set<Listener>();

export const Accelerometer = {
  setUpdateInterval() {},
  addListener(listener: Listener) {
    listeners.add(listener);
    return { remove: () => listeners.delete(listener) };
  },
};

/** One sample of a sideways movement, in multiples of gravity. */
export const shake = (x: number) => listeners.forEach((listener) => listener({ x, y: 0, z: 1 }));
