import { pageOrigins } from './pageOrigins';

test.each([
  ['https://h5.example.cn:8443/map?a=http://b.cn', ['https://h5.example.cn:8443']],
  ['HTTP://H5.example.cn', ['http://h5.example.cn', 'https://h5.example.cn']],
  ['http://h5.example.cn@other.cn:80/', ['http://other.cn', 'https://other.cn']],
  ['http:\\\\other.cn', ['http://other.cn', 'https://other.cn']],
  ['about:blank', ['null']],
  ['', ['null']],
])('%s may send messages from %j', (url, origins) => {
  expect(pageOrigins(url)).toEqual(origins);
});
