import Type, { type TSchema } from 'typebox';

/** The years 1970 to 2199. The format alone also allows leap seconds and offsets like +05, which `Date` cannot read. */
export const INSTANT_PATTERN = String.raw`^(19[7-9]|2[01]\d)\d-\d\d-\d\dT\d\d:\d\d:[0-5]\d(\.\d{1,9})?(Z|[+-]\d\d:\d\d)$`;

/** A point in time as the app writes it. */
export const Instant = Type.String({ format: 'date-time', pattern: INSTANT_PATTERN });
export const Id = Type.String({ format: 'uuid' });

/** An id that the client has chosen. Stored ids are compared as text, so only one spelling is accepted. */
export const NewId = Type.String({ format: 'uuid', pattern: '^[0-9a-f-]+$' });

export const text = (maxLength: number) => Type.String({ maxLength });
export const filledText = (maxLength: number) => Type.String({ minLength: 1, maxLength, pattern: '\\S' });
export const orNull = <T extends TSchema>(type: T) => Type.Union([type, Type.Null()]);
/** Absent means null. */
export const maybe = <T extends TSchema>(type: T) => Type.Optional(orNull(type));

export const IdInPath = Type.Object({ id: Id });
