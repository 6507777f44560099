const SECRET_FIELDS = ['deep_link_sub9', 'deep_link_sub10'];

/** An SDK result that is safe to log: without the sign-in code and its state, and links without their query. */
export function loggable(data: object = {}): object {
  return Object.fromEntries(
    Object.entries(data)
      .filter(([name]) => !SECRET_FIELDS.includes(name))
      .map(([name, value]) => [name, typeof value === 'string' ? value.split('?')[0] : value]),
  );
}
