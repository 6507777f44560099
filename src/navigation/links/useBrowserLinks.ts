import type { LinkingOptions, ParamListBase } from '@react-navigation/native';

/** On phones the navigation container takes the links from its configuration. */
export const useBrowserLinks = (_linking: LinkingOptions<ParamListBase>): void => {};
