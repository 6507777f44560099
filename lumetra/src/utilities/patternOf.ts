/**
 * A pattern for `LumetraParsedText` that matches the text literally; special characters are escaped.
 *
 * @example
 * parse={[{ pattern: patternOf(localize('welcomeScreen_member_action_text')), onPress: openSignIn }]}
 */
export const patternOf = (text: string): RegExp => new RegExp(text.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
