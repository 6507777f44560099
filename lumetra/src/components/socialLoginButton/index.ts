export { LumetraSocialLoginButton, type LumetraSocialLoginButtonProps } from './LumetraSocialLoginButton';
