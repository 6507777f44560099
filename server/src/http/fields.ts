import Type, { type TSchema } from 'typebox';

/** A point in time as the app writes it. */
export const Instant = Type.String({ format: 'date-time' });
export const Id = Type.String({ format: 'uuid' });

export const text = (maxLength: number) => Type.String({ maxLength });
export const filledText = (maxLength: number) => Type.String({ minLength: 1, maxLength, pattern: '\\S' });
export const orNull = <T extends TSchema>(type: T) => Type.Union([type, Type.Null()]);
/** Absent means null. */
export const maybe = <T extends TSchema>(type: T) => Type.Optional(orNull(type));

export const IdInPath = Type.Object({ id: Id });
