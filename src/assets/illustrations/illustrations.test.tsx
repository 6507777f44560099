import { act, type ComponentType, type ReactElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import type { SvgProps } from 'react-native-svg';
import { describe, expect, it, vi } from 'vitest';

import { MONTH_COLOR } from '#/components/ScrollableCalendar/monthTables';
import { renderHook } from '#/testing/renderHook';

import { lazyIllustration } from './lazyIllustration';
import * as backgrounds from './MonthBackgroundIllustrations';
import * as strips from './MonthHeaderIllustrations';
import November from './months/November';

type Picture = ComponentType<SvgProps>;

/** Mounts a lazy picture; `result.current` is the element that it shows. */
const mount = (Lazy: Picture) => renderHook(() => (Lazy as (props: SvgProps) => ReactElement)({}), undefined);
const groundOf = (element: ReactElement) => /fill="(#\w+)"/.exec(renderToStaticMarkup(element))?.[1];

const MONTHS = MONTH_COLOR.map((color, index) => ({
  color,
  month: new Date(2026, index).toLocaleString('en', { month: 'long' }),
}));

describe('the pictures of a month', () => {
  it.each(MONTHS)(
    '$month has its colour as ground, before and after the download',
    async ({ month, color }) => {
      const cases = [
        [(strips as Record<string, Picture>)[month]!, `./months/${month}.tsx`, color],
        [
          (backgrounds as Record<string, Picture>)[`${month}Background`]!,
          `./monthBackgrounds/${month}Background.tsx`,
          month === 'April' ? '#D4F8BB' : color,
        ],
      ] as const;
      for (const [Lazy, file, ground] of cases) {
        expect(groundOf(<Lazy />)).toBe(ground);
        const { result } = await mount(Lazy);
        await act(() => vi.dynamicImportSettled());
        expect(result.current.type).toBe((await import(/* @vite-ignore */ file)).default);
        expect(groundOf(result.current)).toBe(ground);
      }
    },
  );

  it('two copies on one page refer to their own clips and gradients', () => {
    const copies = renderToStaticMarkup(
      <>
        <November />
        <November />
      </>,
    ).split('</svg>', 2);
    const matches = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, id]) => id);
    const ids = copies.map((copy) => matches(copy, / id="(.*?)"/g).sort());
    expect(copies.map((copy) => matches(copy, /url\(#(.*?)\)/g).sort())).toEqual(ids);
    expect(ids[0]!.length).toBeGreaterThan(1);
    expect(new Set(ids.flat()).size).toBe(ids.flat().length);
  });
});

describe('a lazy picture', () => {
  it("takes the caller's size and view box, 0 included", () => {
    const Lazy = lazyIllustration(375, 72, vi.fn());
    const markup = renderToStaticMarkup(<Lazy width={0} height="100%" viewBox="0 0 9 9" />);
    for (const attribute of ['width="0"', 'height="100%"', 'viewBox="0 0 9 9"'])
      expect(markup).toContain(attribute);
  });

  it('loads when it is shown, again after a failure, and is then there at once', async () => {
    const load = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ default: November });
    const Lazy = lazyIllustration(375, 72, load, '#123456');
    expect(load).not.toHaveBeenCalled();

    for (const ground of ['#123456', '#C1C9D4']) {
      const { result } = await mount(Lazy);
      await act(async () => {});
      expect(groundOf(result.current)).toBe(ground);
    }
    expect(groundOf(<Lazy />)).toBe('#C1C9D4');
  });
});
