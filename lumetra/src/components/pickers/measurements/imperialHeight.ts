export const INCHES_PER_FOOT = 12;

/** An imperial height is one number, feet × 100 + inches: 5 ft 10 in is 510. */
export const calculateImperialValueByFeetAndInches = (feet: number, inches: number): number =>
  feet * 100 + inches;

export const getFeetAndInchByImperialValue = (value: number) => ({
  feet: Math.floor(value / 100),
  inches: value % 100,
});

export const getImperialValueByTotalInches = (inches: number): number =>
  calculateImperialValueByFeetAndInches(Math.floor(inches / INCHES_PER_FOOT), inches % INCHES_PER_FOOT);
