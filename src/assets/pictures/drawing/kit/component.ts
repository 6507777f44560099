import type { Drawing } from './nodes';
import { elementsOf, type Element } from './svg';

const COMPONENTS: Record<Element['name'], string> = {
  path: 'Path',
  g: 'G',
  defs: 'Defs',
  linearGradient: 'LinearGradient',
  stop: 'Stop',
};

const camelCase = (name: string) => name.replace(/-(.)/g, (_, letter: string) => letter.toUpperCase());

/** The module of a picture that is part of the code. */
export function componentModule(name: string, drawing: Drawing, tint?: string): string {
  const used = new Set<string>();
  const markup = ({ name: tag, attributes, children }: Element): string => {
    const component = COMPONENTS[tag];
    used.add(component);
    const given = Object.entries(attributes).map(([key, value]) =>
      typeof value === 'number' ? `${camelCase(key)}={${value}}` : `${camelCase(key)}="${value}"`,
    );
    const start = [`<${component}`, ...given].join(' ');
    return children.length ? `${start}>${children.map(markup).join('')}</${component}>` : `${start} />`;
  };
  const shapes = elementsOf(drawing, `${name}-`).map(markup).join('');
  return `import { ${[...used].sort().join(', ')} } from 'react-native-svg';

import { createIllustration } from './createIllustration';

export default createIllustration(${drawing.width}, ${drawing.height}, <>${shapes}</>${tint ? `, '${tint}'` : ''});
`;
}
