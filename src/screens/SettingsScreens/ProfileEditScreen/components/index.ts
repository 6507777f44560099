export { DeleteDialog } from './DeleteDialog';
export { EditProfilePhoto } from './EditProfilePhoto';
export { InfoHeader } from './InfoHeader';
export {
  AccountInfoItem as InfoItem,
  InformationItemHorizontal,
  InformationItemVertical,
} from './informationItems';
export { ProfileEditProfilePicture as ProfilePicture } from './ProfileEditProfilePicture';
export { ResetDataDialog } from './ResetDataDialog';
