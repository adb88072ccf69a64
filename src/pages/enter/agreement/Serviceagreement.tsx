import { observer } from 'mobx-react-lite';
import { hostApp } from '~/host/app';
import { enterModal } from '~/stores/enterModal';
import { AgreementPage } from './AgreementPage';

export default observer(function Serviceagreement() {
  return <AgreementPage title={`${hostApp.displayName}商家服务协议`} html={enterModal.chosenPackage?.synopsis} />;
});
