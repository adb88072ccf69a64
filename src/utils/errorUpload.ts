import { nativeMethod } from '~/host/nativeMethod';

/** Reports a failure to the operator through the host. */
export const ErrorUpload = (info: unknown = '') => nativeMethod.errorUpload(JSON.stringify(info));
