import { jest } from '@jest/globals';

module.exports = jest.requireActual('react-native-keyboard-controller/jest');
