export { watchSignedInUser } from '@orlenta/lumetra';
