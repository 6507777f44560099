import { circle, clear, dot, fill, line, point, type Drawing } from './parts';

const ring = circle(12, 12, 9);
const page = 'M13 3H8a3 3 0 0 0-3 3v12a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3V9z';
const calendar = 'M7 5h10a3 3 0 0 1 3 3v10a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3zM8 3v4M16 3v4';
const bookmark = 'M9 3h6a3 3 0 0 1 3 3v14l-6-4-6 4V6a3 3 0 0 1 3-3z';
const heart = 'M12 20l-7.5-7.4a5 5 0 1 1 7.5-6.6 5 5 0 1 1 7.5 6.6z';
const star = 'M12 17.8l-6.2 3.2 1.2-6.9-5-4.8 6.9-1L12 2l3.1 6.3 6.9 1-5 4.8 1.2 6.9z';
const eye = 'M21 12c-2.4 4-5.4 6-9 6s-6.6-2-9-6c2.4-4 5.4-6 9-6s6.6 2 9 6z';
const padlock = circle(12, 14.5, 6.5);
const speaker =
  'M4 9h2.4L10.5 5a.9.9 0 0 1 1.5.7v12.6a.9.9 0 0 1-1.5.7l-4.1-4H4a1 1 0 0 1-1-1v-4a1 1 0 0 1 1-1z';
const slash = 'M4 4l16 16';
/** Six round teeth, and hollows of the same bend between them. */
const gear = `M${[0, 60, 120, 180, 240, 300]
  .map((tooth) => `${point(tooth - 106, 7.4)}A2.1 2.1 0 0 1 ${point(tooth - 74, 7.4)}A2.1 2.1 0 0 0 `)
  .join('')}${point(-106, 7.4)}z`;

export const controls = {
  addToQueue: [
    [
      'M13 4H7a3 3 0 0 0-3 3v10a3 3 0 0 0 3 3h10a3 3 0 0 0 3-3v-6M19 2v6M16 5h6',
      fill('M4 15h16v2a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3z'),
    ],
  ],
  badgeWithCheck: [
    [
      fill(
        'M9.8 3.3a3.2 3.2 0 0 1 4.4 0 3.2 3.2 0 0 0 2.6.8 3.2 3.2 0 0 1 3.1 3.1 3.2 3.2 0 0 0 .8 2.6 3.2 3.2 0 0 1 0 4.4 3.2 3.2 0 0 0-.8 2.6 3.2 3.2 0 0 1-3.1 3.1 3.2 3.2 0 0 0-2.6.8 3.2 3.2 0 0 1-4.4 0 3.2 3.2 0 0 0-2.6-.8 3.2 3.2 0 0 1-3.1-3.1 3.2 3.2 0 0 0-.8-2.6 3.2 3.2 0 0 1 0-4.4 3.2 3.2 0 0 0 .8-2.6 3.2 3.2 0 0 1 3.1-3.1 3.2 3.2 0 0 0 2.6-.8z',
      ),
    ],
  ],
  bookmarkActive: [[fill(bookmark)], [bookmark]],
  bookmarkInactive: [[bookmark]],
  calendar: [[calendar, fill('M4 8h16v4H4z')]],
  calendar2: [[calendar]],
  calendarWithStar: [
    [calendar],
    [
      line(1, 'M12 10.2l1 2.1 2.3.3-1.7 1.6.4 2.3-2-1.1-2 1.1.4-2.3-1.7-1.6 2.3-.3z'),
      fill('M12 10.2l1 2.1 2.3.3-1.7 1.6.4 2.3-2-1.1-2 1.1.4-2.3-1.7-1.6 2.3-.3z'),
    ],
  ],
  chart: [[line(4, 'M8 13v5M16 6v12')]],
  check: [[line(1.8, 'M5 12.5l4.5 4.5L19 7.5')]],
  clock: [[ring, 'M12 7v5l3 2']],
  close: [['M6 6l12 12M18 6L6 18']],
  contact: [
    [
      'M6 5h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3zM4 7l6.2 4.8a3 3 0 0 0 3.6 0L20 7',
    ],
  ],
  connectDevice: [
    [
      'M3 8a3 3 0 0 1 3-3h12a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3h-3M3 12a7 7 0 0 1 7 7M3 16a3 3 0 0 1 3 3',
      dot(3.2, 19.8),
    ],
  ],
  copy: [
    [
      'M11 8h7a3 3 0 0 1 3 3v7a3 3 0 0 1-3 3h-7a3 3 0 0 1-3-3v-7a3 3 0 0 1 3-3zM4.6 15.6A3 3 0 0 1 3 13V6a3 3 0 0 1 3-3h7a3 3 0 0 1 2.6 1.6',
    ],
  ],
  customize: [['M4 8h3M13 8h7M4 16h7M17 16h3', circle(10, 8, 3), circle(14, 16, 3)]],
  drag: [['M4 7h16M4 12h16M4 17h16']],
  duration: [[circle(12, 14, 7), 'M12 14l2-3M10 3h4M12 3v4M18 7l1-1']],
  edit: [['M4 20l.9-4.2L16 4.7a2.3 2.3 0 0 1 3.3 3.3L8.2 19.1zM13.5 7.2l3.3 3.3']],
  explore: [
    [
      'M7 3h10a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3zM4 18.5c2.4 1.4 5 2 8 2s5.6-.6 8-2',
    ],
  ],
  faq: [['M8 8.5a4 4 0 1 1 6.2 3.3C12.7 12.8 12 13.5 12 15', dot(12, 19)]],
  filter: [['M4 4h16v2.2a3 3 0 0 1-.9 2.1L15 12v6l-6 2.5V12L4.9 8.3A3 3 0 0 1 4 6.2z']],
  forbidden: [[ring], ['M8.5 8.5l7 7']],
  heartActive: [[fill(heart), heart]],
  heartInactive: [[heart]],
  hide: [[eye, clear(4.5, slash)], [slash]],
  home: [
    [
      'M4 11.2a3 3 0 0 1 1.1-2.3l5-4.2a3 3 0 0 1 3.8 0l5 4.2a3 3 0 0 1 1.1 2.3V17a3 3 0 0 1-3 3H7a3 3 0 0 1-3-3zM9 20v-4a3 3 0 0 1 6 0v4',
    ],
  ],
  info: [[ring, 'M12 12v4', dot(12, 8)]],
  language: [
    ['M3 6h9M7.5 3v3M10 6c-.5 3.8-2.7 6.5-6.5 8M5 9c.8 2 2.3 3.3 4.6 4.2M12 21l4.5-10L21 21M13.5 18h6'],
  ],
  learningCenter: [
    [
      'M9 17c0-1.6-.6-2.3-1.2-2.9a6 6 0 1 1 8.4 0c-.6.6-1.2 1.3-1.2 2.9zM10 21h4M2.5 10h-.2M21.7 10h-.2M4 3.5l.2.2M20 3.5l-.2.2',
    ],
  ],
  list: [['M9.5 6H20M9.5 12H20M9.5 18H20', dot(5, 6, 1.5), dot(5, 12, 1.5), dot(5, 18, 1.5)]],
  logout: [['M12 3v8M7.2 5.6a8 8 0 1 0 9.6 0']],
  minus: [['M5 12h14']],
  more: [[dot(5, 12, 1.75), dot(12, 12, 1.75), dot(19, 12, 1.75)]],
  none: [[ring], ['M9 9l6 6M15 9l-6 6']],
  notification: [
    ['M6 10a6 6 0 0 1 12 0v3l1.8 2.5A1 1 0 0 1 19 17H5a1 1 0 0 1-.8-1.5L6 13zM10 20.5a3 3 0 0 0 4 0'],
  ],
  paper: [[page], [fill('M13 3v4a2 2 0 0 0 2 2h4z')]],
  pause: [[fill('M6.84 5.28h3.48v13.44H6.84z')], [fill('M13.68 5.28h3.48v13.44h-3.48z')]],
  play: [[fill('M7.92 4.68L19.2 12 7.92 19.32z')]],
  plus: [['M12 5v14M5 12h14']],
  preferences: [['M4 8h10M10 16h10M14 5h6v6h-6zM4 13h6v6H4z']],
  remove: [
    [
      'M4 7h16M9 7V5a2 2 0 0 1 2-2h2a2 2 0 0 1 2 2v2M6 7l.8 11.2a3 3 0 0 0 3 2.8h4.4a3 3 0 0 0 3-2.8L18 7M10 11v5M14 11v5',
    ],
  ],
  search: [[circle(10.5, 10.5, 7), 'M15.7 15.7L21 21']],
  security: [[padlock, 'M8 9.2V7a4 4 0 0 1 8 0v2.2', dot(12, 14.5, 1.6)]],
  sendInvite: [['M10 14L21 3M21 3l-6.4 17.5a.6.6 0 0 1-1.1 0L10 14l-6.5-3.5a.6.6 0 0 1 0-1.1z']],
  settings: [[gear, circle(12, 12, 2.8)]],
  show: [[eye], [circle(12, 12, 2.5)]],
  star: [[star]],
  starFilled: [[fill(star), star]],
  stats: [[line(3, 'M8.5 12.5v6M15.5 5.5v13')]],
  success: [[ring, 'M8.3 12.3l2.6 2.6 4.9-5.1']],
  unlock: [[padlock, 'M8 9.2V6.5a4 4 0 0 1 7.7-1.5', dot(12, 14.5, 1.6)]],
  volumeActive: [[speaker, 'M16 9a5 5 0 0 1 0 6']],
  volumeInactive: [[speaker, clear(4.5, slash), slash]],
  warning: [[ring, 'M12 7.5v5', dot(12, 16.2)]],
} satisfies Record<string, Drawing>;
