import { jest } from '@jest/globals';

module.exports = jest.requireActual<{ default: unknown }>('react-native-safe-area-context/jest/mock').default;
