import type english from './en';

export default {
} satisfies typeof english;
