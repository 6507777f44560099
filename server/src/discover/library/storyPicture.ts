/** The root element, whose name may have a namespace's prefix, with its attributes and content. */
const ROOT = /<((?:[\w.-]+:)?)svg((?:\s+[\w:.-]+\s*=\s*(?:"[^"]*"|'[^']*'))*)\s*>(.*)<\/\1svg\s*>/s;
const ATTRIBUTE = /([\w:.-]+)\s*=\s*(?:"([^"]*)"|'([^']*)')/g;
/** What the root element says about itself and not about the shapes in it. */
const OF_ROOT = /^(width|height|x|y|viewBox|preserveAspectRatio|version|baseProfile|id)$/;

const FILL = /\bfill\s*[:=]\s*["']?\s*(?:#([\da-f]{6}|[\da-f]{3})\b|rgb\(([^)]+)\)|(white|black)\b)/i;

/** Drawing programs write the first fill as an attribute or a style, and in any of these notations. */
function firstFill(picture: string): string {
  const [, hex, channels, name] = FILL.exec(picture) ?? [];
  if (channels) {
    const numbers = channels.split(',').map((part) => parseFloat(part) * (part.includes('%') ? 2.55 : 1));
    return `#${numbers.map((number) => Math.round(number).toString(16).padStart(2, '0')).join('')}`;
  }
  if (name) return name.toLowerCase() === 'white' ? '#FFFFFF' : '#000000';
  return hex ? `#${hex.length === 3 ? hex.replace(/./g, '$&$&') : hex}` : '#FFFFFF';
}

/** Some drawing programs define the names of their namespaces before the root element, as entities. */
const replaceEntities = (picture: string) =>
  [...picture.matchAll(/<!ENTITY\s+(\S+)\s+"([^"]*)"\s*>/g)].reduce(
    (text, [, name, value]) => text.replaceAll(`&${name};`, () => value!),
    picture,
  );

/** An SVG file as a group that fits into a square of this side, and the colour of its first fill. */
export function embedPicture(picture: string, side: number): { background: string; group: string } {
  const parts = ROOT.exec(replaceEntities(picture));
  if (!parts) throw new Error('The picture is no complete SVG file.');
  const [, prefix = '', root = '', content = ''] = parts;
  const attributes = new Map([...root.matchAll(ATTRIBUTE)].map(([, name, a, b]) => [name!, a ?? b ?? '']));
  const number = (name: string) => parseFloat(attributes.get(name) ?? '') || side;
  const [left = 0, top = 0, width = number('width'), height = number('height')] =
    attributes
      .get('viewBox')
      ?.trim()
      .split(/[\s,]+/)
      .map(Number) ?? [];

  const scale = side / Math.max(width, height);
  const [x, y] = [(side - width * scale) / 2 - left * scale, (side - height * scale) / 2 - top * scale];
  // With the namespaces that drawing programs declare there; otherwise the page would be no valid XML.
  const inherited = [...attributes]
    .filter(([name]) => !OF_ROOT.test(name) && (!name.includes(':') || name.startsWith('xmlns:')))
    .map(([name, value]) => ` ${name}="${value.replaceAll('"', '&quot;')}"`);
  const shapes = prefix ? content.replaceAll(`<${prefix}`, '<').replaceAll(`</${prefix}`, '</') : content;
  return {
    background: firstFill(picture),
    group: `<g transform="translate(${x} ${y}) scale(${scale})"><g${inherited.join('')}>${shapes}</g></g>`,
  };
}
