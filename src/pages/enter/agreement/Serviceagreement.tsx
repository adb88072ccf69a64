/*
 * Shows the chosen package's `synopsis` as the merchant service agreement.
 */
import { hostApp } from '~/host/app';
import { AgreementPage } from './AgreementPage';

export default function Serviceagreement() {
  return <AgreementPage title={`${hostApp.displayName}商家服务协议`} field="synopsis" />;
}
