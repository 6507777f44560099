const DEFAULT_FONT_SIZE_PX = 16;
const IOS_DEFAULT_FONT_SIZE_PX = 17;

function measureTextScale(): number {
  if (typeof document === 'undefined') return 1;
  const probe = document.createElement('span');
  probe.style.fontSize = 'medium';
  const isIPhone = /iPhone|iPad|iPod/.test(navigator.userAgent);
  // Safari applies the system text size only to this font.
  if (isIPhone) probe.style.font = '-apple-system-body';
  document.body.append(probe);
  const size = parseFloat(getComputedStyle(probe).fontSize);
  probe.remove();
  return size ? size / (isIPhone ? IOS_DEFAULT_FONT_SIZE_PX : DEFAULT_FONT_SIZE_PX) : 1;
}

export const textScale: number = measureTextScale();
