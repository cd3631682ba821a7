import { observable } from 'mobx';
import { View } from 'react-native';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import type { ModalConfig } from '../../components/dialogs/ModalConfig';
import { CommonRow } from '../../components/forms/CommonRow/CommonRow';
import type { RowConfig } from '../../components/forms/CommonRow/RowConfig';
import { Styles } from '../../components/Styles';
import { exitApp } from '../../platform/AppExit';
import { saveCustomServer } from '../../platform/BuildConfig';

const fields = [
  { name: 'appApi', label: 'appApi地址' },
  { name: 'webApi', label: 'webApi地址' },
  { name: 'auto_update_url', label: '升级地址' },
] as const;

/** Shows the addresses of the server. If the build allows it, the user can change them for the next start. */
export function showServerAddress(showModal: (config: ModalConfig) => void) {
  const { APP_API, WEB_API, AUTO_UPDATE_URL, EDITABLE } = ApiUrlConfig;
  const addresses = observable({ appApi: APP_API, webApi: WEB_API, auto_update_url: AUTO_UPDATE_URL });
  const rows = fields.flatMap(({ name, label }): RowConfig<typeof addresses>[] => [
    { rowType: 'changeUri', label },
    {
      rowType: 'input',
      name,
      placeholder: `请输入${label}`,
      maxLength: 100,
      autoCapitalize: 'none',
      editable: EDITABLE,
    },
  ]);

  showModal({
    type: 'confirm',
    title: '修改地址',
    height: 400,
    content: (
      <View style={styles.form}>
        <CommonRow values={addresses} array={rows} />
      </View>
    ),
    onSubmit: () => {
      if (!EDITABLE) return;
      saveCustomServer(addresses);
      showModal({
        type: 'confirm',
        content: '保存成功,重新进入应用配置生效,是否重新进入',
        onSubmit: exitApp,
      });
    },
  });
}

const styles = Styles.create({ form: { width: 290 } });
