import { pageOrigins } from './pageOrigins';

test.each([
  ['https://h5.example.cn:8443/map?a=http://b.cn', ['https://h5.example.cn:8443']],
  ['HTTP://H5.example.cn', ['http://h5.example.cn', 'https://h5.example.cn']],
  ['http://h5.example.cn@other.cn/', ['http://h5.example.cn@other.cn', 'https://h5.example.cn@other.cn']],
  ['about:blank', ['null']],
  ['', ['null']],
])('%s speaks as %j', (url, origins) => {
  expect(pageOrigins(url)).toEqual(origins);
});
