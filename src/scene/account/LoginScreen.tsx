import { Text } from 'react-native';

export function LoginScreen({ hello }: { hello?: string }) {
  return <Text>登录{hello}</Text>;
}
