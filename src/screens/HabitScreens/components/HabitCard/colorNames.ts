/** What a screen reader calls the colours, in their order on the screen. */
const COLOR_NAMES: Record<string, readonly string[]> = {
  en: ['Red', 'Orange', 'Yellow', 'Green', 'Blue', 'Pink', 'Purple'],
  tr: ['Kırmızı', 'Turuncu', 'Sarı', 'Yeşil', 'Mavi', 'Pembe', 'Mor'],
  ar: ['أحمر', 'برتقالي', 'أصفر', 'أخضر', 'أزرق', 'وردي', 'بنفسجي'],
  es: ['Rojo', 'Naranja', 'Amarillo', 'Verde', 'Azul', 'Rosa', 'Morado'],
  fr: ['Rouge', 'Orange', 'Jaune', 'Vert', 'Bleu', 'Rose', 'Violet'],
  pt: ['Vermelho', 'Laranja', 'Amarelo', 'Verde', 'Azul', 'Rosa', 'Roxo'],
  ru: ['Красный', 'Оранжевый', 'Жёлтый', 'Зелёный', 'Синий', 'Розовый', 'Фиолетовый'],
  he: ['אדום', 'כתום', 'צהוב', 'ירוק', 'כחול', 'ורוד', 'סגול'],
  ja: ['赤', 'オレンジ', '黄', '緑', '青', 'ピンク', '紫'],
  de: ['Rot', 'Orange', 'Gelb', 'Grün', 'Blau', 'Rosa', 'Lila'],
  id: ['Merah', 'Oranye', 'Kuning', 'Hijau', 'Biru', 'Merah muda', 'Ungu'],
  it: ['Rosso', 'Arancione', 'Giallo', 'Verde', 'Blu', 'Rosa', 'Viola'],
};

export const colorNamesIn = (languageTag: string) => COLOR_NAMES[languageTag] ?? COLOR_NAMES.en!;
