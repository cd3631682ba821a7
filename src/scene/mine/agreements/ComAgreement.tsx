import { useEffect, useState } from 'react';
import { AuthApi } from '../../../api/AuthApi';
import { BillReview } from '../../../api/BillReview';
import { missing } from '../../../api/Refusal';
import type { WebPageProps } from '../../../components/WebViewSwitch/WebPage';
import { WebViewSwitch } from '../../../components/WebViewSwitch/WebViewSwitch';
import { type AgreementTemplateTypeEnums, OrgTypeEnum } from '../../../enums/SharedEnums';
import { Toast } from '../../../platform/Toast';

const ENTRUSTMENT = '货物委托合同';
const titles: Record<string, string> = {
  registrationAgreement: '用户注册协议',
  legalDeclaration: '法律声明',
  bankAgreement: '绑定银行卡协议',
  privacyProtocol: '隐私政策',
  scoringRules: '计分规则',
  exitMechanism: '退出机制公示',
  shipperPlatformtoCarrierAgreement: ENTRUSTMENT,
  shipperPlatformAgreement: ENTRUSTMENT,
  carrierDriverAgreement: ENTRUSTMENT,
  platformCarrierAgreement: ENTRUSTMENT,
};

interface Props {
  /** A page of the help centre. With `agreenMent`, a kind of contract. */
  TypeId?: string;
  agreenMent?: boolean;
}

async function findPage({ TypeId = '', agreenMent }: Props) {
  if (agreenMent)
    return (
      await BillReview.getAgreementService().getAgreementUrl(TypeId as AgreementTemplateTypeEnums, false)
    )?.url;
  const { url } = await AuthApi.getHelpCenterServerService().getHelpCenterUrl();
  return `${url}?TypeId=${TypeId}&AccountType=${OrgTypeEnum.Enterprise}`;
}

/** Shows a page of the help centre, or the template of a contract. */
export function ComAgreement(props: Props) {
  const { TypeId = '' } = props;
  const [url, setUrl] = useState<string>();
  const [failure, setFailure] = useState<WebPageProps['failure']>();

  const find = async () => {
    setFailure(undefined);
    const endLoading = Toast.loading('加载中...');
    try {
      const page = await findPage(props);
      if (!page) throw missing();
      // The page hides the loading toast when it has loaded.
      setUrl(page);
    } catch (reason) {
      endLoading();
      setFailure({ reason, findAgain: find });
    }
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: a page is opened for one text
  useEffect(() => {
    find();
  }, []);
  return <WebViewSwitch url={url} failure={failure} title={titles[TypeId] ?? '用户协议'} />;
}
