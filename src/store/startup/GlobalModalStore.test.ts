import { runInAction } from 'mobx';
import { AgreementConsentStore } from '../account/AgreementConsentStore';
import { AuthStore } from '../auth/AuthStore';
import { GlobalModalStore } from './GlobalModalStore';
import { PackageUpdateStore } from './PackageUpdateStore';
import { UpdateStore } from './UpdateStore';

const offer = { downloadUrl: '', updateInfo: '', md5Sum: '', appVersion: '2', isMandatory: false };

test.each`
  app      | script   | consent  | certificate | shown
  ${false} | ${false} | ${false} | ${false}    | ${''}
  ${false} | ${false} | ${false} | ${true}     | ${'certificate'}
  ${false} | ${false} | ${true}  | ${false}    | ${'consent'}
  ${false} | ${false} | ${true}  | ${true}     | ${'consent'}
  ${false} | ${true}  | ${false} | ${false}    | ${'script'}
  ${false} | ${true}  | ${false} | ${true}     | ${'script'}
  ${false} | ${true}  | ${true}  | ${false}    | ${'script'}
  ${false} | ${true}  | ${true}  | ${true}     | ${'script'}
  ${true}  | ${false} | ${false} | ${true}     | ${''}
  ${true}  | ${true}  | ${true}  | ${true}     | ${''}
`(
  'waiting: package $app, script $script, consent $consent, certificate $certificate; shown: "$shown"',
  ({ app, script, consent, certificate, shown }) => {
    runInAction(() => {
      PackageUpdateStore.offer = app ? offer : undefined;
      UpdateStore.isUpdate = script;
      AgreementConsentStore.isShowAgreement = consent;
      AuthStore.isCertificateReturn = certificate;
    });
    const visible = [
      GlobalModalStore.isShowAutoUpdateModal && 'script',
      GlobalModalStore.isShowAgreementModal && 'consent',
      GlobalModalStore.isShowCertificateReturnModal && 'certificate',
    ];
    expect(visible.filter(Boolean).join()).toBe(shown);
  },
);
