import { View } from 'react-native';
import { NavigationBar } from '../../../components/frame/NavigationBar';
import { MenuRow } from '../../../components/MenuRow';
import { Router } from '../../../platform/Router';

export const PayManager = () => (
  <View>
    <NavigationBar title="支付管理" />
    <MenuRow title="扣款顺序" onPress={() => Router.push('OrderOfPayment')} />
  </View>
);
