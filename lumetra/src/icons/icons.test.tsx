import type { ComponentType } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { container } from 'tsyringe';
import { beforeEach, expect, it, vi } from 'vitest';

import { ThemeContext, type LumetraTheme } from '../provider/ThemeContext';
import type { LumetraIconProps } from './IconBox';
import * as icons from './index';

const getColor = vi.fn((key: string) => `theme-${key}`);
const theme = { themeValueProvider: { getColor }, selectedTheme: 'LIGHT' } as unknown as LumetraTheme;

const draw = (Icon: ComponentType<LumetraIconProps>, props: LumetraIconProps = {}) =>
  renderToStaticMarkup(
    <ThemeContext.Provider value={theme}>
      <Icon {...props} />
    </ThemeContext.Provider>,
  );
const fillsOf = (markup: string) => [...markup.matchAll(/ fill="([^"]*)"/g)].map(([, fill]) => fill);

beforeEach(() => {
  getColor.mockClear();
  container.registerInstance('II18NService', { isRTL: false });
});

it('draws every icon with outlines that a path can hold', () => {
  const broken = Object.entries(icons).filter(([, Icon]) => {
    const outlines = [...draw(Icon).matchAll(/ d="([^"]*)"/g)].map(([, outline]) => outline!);
    return !outlines.length || outlines.some((outline) => !/^m[\d.\- macvhlz]+$/i.test(outline));
  });
  expect(broken).toEqual([]);
});

it.each<[string, LumetraIconProps, string]>([
  ['the default size', {}, 'width="24" height="24"'],
  ['a missing size', { size: null }, 'width="24" height="24"'],
  ['a size', { size: 'massive' }, 'width="48" height="48"'],
  ['a width over the size', { size: 'massive', width: 16 }, 'width="16" height="48"'],
])('has the box of %s', (_, props, box) => {
  expect(draw(icons.IcClose, props)).toContain(box);
});

it.each<[keyof typeof icons, LumetraIconProps, string[]]>([
  ['IcClose', { color: 'red' }, ['red']],
  ['IcClose', { color: '' }, ['theme-iconDefaultColor']],
  ['IcForbidden', { color: '' }, ['', '']],
  ['IcForbidden', { color: null }, ['theme-iconDefaultColor', 'theme-iconDefaultColor']],
  ['IcVeloraLogo', { color: '' }, ['']],
  ['IcVeloraLogo', {}, ['theme-globalUiCoolGray200']],
  ['IcCircularPlus', { color: 'red', fillColor: 'blue' }, ['blue', 'red']],
  ['IcCircularPlus', {}, ['theme-iconDefaultFillColor', 'theme-iconDefaultColor']],
  ['IcCircularMeal', { color: 'red', fillColor: 'blue' }, ['#EEF1F3', 'red']],
  ['IcGoogleColor', { color: 'red' }, ['#FBBC05', '#EA4335', '#34A853', '#4285F4']],
])('fills %s given %o', (name, props, fills) => {
  const Icon = icons[name] as ComponentType<LumetraIconProps>;
  expect(fillsOf(draw(Icon, props)).slice(1)).toEqual(fills);
  // A theme without the colours draws an icon that was given its own.
  expect(getColor.mock.calls.length > 0).toBe(fills.some((fill) => fill.startsWith('theme')));
});

it('hides the disc alone when its opacity is 0', () => {
  const markup = draw(icons.IcCircularCheck, { fillOpacity: 0 });
  expect(markup).toMatch(/<circle[^>]* opacity="0"/);
  expect(markup.replace(/<circle[^>]*>/, '')).not.toContain('opacity');
});

it('mirrors only directional icons, replacing the transform of the caller', () => {
  const style = { marginTop: 3, transform: [{ rotate: '45deg' }] };
  expect(draw(icons.IcSearch, { style })).toContain('margin-top:3px;transform:scaleX(1)');
  container.registerInstance('II18NService', { isRTL: true });
  expect(draw(icons.IcSearch, { style })).toContain('margin-top:3px;transform:scaleX(-1)');
  expect(draw(icons.IcCircularArrowRight, { style })).toContain('margin-top:3px;transform:rotate(45deg)');
});

it('gives each gradient on a page a unique id', () => {
  const markup = draw(() => [<icons.IcInstagramColor key={1} />, <icons.IcInstagramColor key={2} />]);
  const ids = [...markup.matchAll(/ id="([^"]*)"/g)].map(([, id]) => id!);
  expect(new Set(ids).size).toBe(2);
  for (const id of ids) expect(markup).toContain(`url(#${id})`);
});
