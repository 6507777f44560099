import { resolveAllServices } from '../../container/LumetraDependencyContainer';

/**
 * The services bound to a list token, in their order. The app binds a member that may fail to build as a factory
 * that then gives nothing: the others serve without it.
 */
export const resolveList = <Service>(token: string): Service[] =>
  resolveAllServices<Service | undefined>(token).filter((service) => service !== undefined);
