import type english from './en';

export default {
  color_blue: "כחול",
  color_green: "ירוק",
  color_orange: "כתום",
  color_pink: "ורוד",
  color_purple: "סגול",
  color_red: "אדום",
  color_yellow: "צהוב",
  sticker_Checkmark: "סימן וי",
  sticker_Clock: "שעון מעורר",
  sticker_Done: "מאה נקודות",
  sticker_Edit: "עיפרון",
  sticker_Flame: "להבה",
  sticker_Love: "לב",
  sticker_Ok: "סימן אוקיי",
  sticker_Question: "סימן שאלה",
  sticker_Rocket: "טיל",
  sticker_Smiley: "פרצוף מחייך",
  sticker_Star: "כוכב",
  sticker_Think: "פרצוף חושב",
  sticker_Wow: "פרצוף מתלהב",
} satisfies typeof english;
