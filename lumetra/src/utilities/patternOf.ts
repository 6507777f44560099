/**
 * Finds a text in another one, for `LumetraParsedText`. A full stop is a full stop.
 *
 * @example
 * parse={[{ pattern: patternOf(localize('welcomeScreen_member_action_text')), onPress: openSignIn }]}
 */
export const patternOf = (text: string): RegExp => new RegExp(text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
