/** A person's first name and family name, or what stands for them, in the order of the language. */
export const inNameOrder = <Item>(languageTag: string, name: Item, surname: Item): [Item, Item] =>
  languageTag === 'ja' ? [surname, name] : [name, surname];
