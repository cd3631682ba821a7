export { Text } from 'qmt-app-basic-module/src/Text';
