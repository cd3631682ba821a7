import { layout } from './layout';

/**
 * The map on which the user chooses an address. It shows the country, then a city, then its streets. The app can also
 * send the name of an area. The page answers with the chosen point and its address.
 */
export const addressMapPage = () =>
  layout(
    '选择地址',
    `<style>
  body { display: flex; flex-direction: column; max-width: none; height: 100vh; padding: 0; overflow: hidden; }
  form { padding: 8px 16px; }
  input { padding: 8px 12px; font-size: 14px; }
  main { position: relative; flex: 1; min-height: 0; }
  svg { display: block; width: 100%; height: 100%; background: #e6ece3; touch-action: none; user-select: none; }
  main button { position: absolute; top: 12px; right: 12px; width: 44px; height: 44px; margin: 0; padding: 0;
    border-radius: 8px; font-size: 24px; line-height: 1; color: #666; background: #fff; }
  main button[hidden] { display: none; }
  .province { fill: #f7f9f5; stroke: #b9c4b3; vector-effect: non-scaling-stroke; }
  .city { fill: #333; font-size: 11px; }
  .road { stroke: #fff; }
  .name { fill: #7d8879; font-size: 10px; }
  .district { fill: #333; font-size: 13px; font-weight: bold; text-anchor: middle; }
  p { margin: 0; padding: 10px 16px; font-size: 13px; line-height: 1.6; text-align: left; }
</style>
<form><input type="search" enterkeyhint="search" placeholder="搜索城市、区县" aria-label="搜索城市、区县"></form>
<main><svg role="img" aria-label="地图"></svg><button type="button" aria-label="缩小" hidden>−</button></main>
<p role="status">点击地图选择地址</p>
<script>
  const roads = ['人民路', '解放路', '工业大道', '迎宾大道', '建设路', '和平街', '新华路', '朝阳路', '长江路', '黄河路'];
  const svg = document.querySelector('svg');
  const field = document.querySelector('input');
  const back = document.querySelector('button');
  // The scale in pixels per degree: for the streets of a city, and for a region with several cities.
  const STREETS = 3200;
  const REGION = 70;
  const BLOCK = 0.02;
  let country = { outlines: [], cities: [] };
  let spots = [];
  let middle;
  let scale;
  let chosen;

  const tell = message => {
    const text = JSON.stringify(message);
    window.ReactNativeWebView ? ReactNativeWebView.postMessage(text) : parent.postMessage(text, '*');
  };
  const roadAt = at => roads[((at % roads.length) + roads.length) % roads.length];
  const place = ({ lng, lat }) => ({
    x: svg.clientWidth / 2 + (lng - middle.lng) * scale,
    y: svg.clientHeight / 2 - (lat - middle.lat) * scale * 1.22,
  });

  function draw() {
    svg.innerHTML = (scale === STREETS ? streets() : provinces()).join('');
    back.hidden = scale < REGION;
  }

  function provinces() {
    const { x, y } = place({ lng: 73, lat: 54 });
    const parts = ['<g transform="translate(' + x + ' ' + y + ') scale(' + scale / 9.84 + ')">'];
    for (const outline of country.outlines) parts.push('<path class="province" d="' + outline + '"/>');
    parts.push('</g>');
    const names = [];
    for (const city of country.cities) {
      if (scale < REGION && !city.isCapital) continue;
      const { x, y } = place(city);
      if (x < 0 || y < 0 || x > svg.clientWidth || y > svg.clientHeight) continue;
      parts.push('<circle r="2.5" fill="#ffa632" cx="' + x + '" cy="' + y + '"/>');
      // If two names overlap, only the first one is shown.
      const width = city.cityName.length * 11 + 8;
      if (names.some(name => Math.abs(name.y - y) < 13 && x < name.x + name.width && name.x < x + width)) continue;
      names.push({ x, y, width });
      parts.push('<text class="city" x="' + (x + 5) + '" y="' + (y + 4) + '">' + city.cityName + '</text>');
    }
    return parts;
  }

  function streets() {
    const { clientWidth: width, clientHeight: height } = svg;
    const parts = [];
    const first = Math.ceil((middle.lng - width / 2 / scale) / BLOCK);
    for (let at = first; place({ lng: at * BLOCK, lat: 0 }).x < width; at++) {
      const { x } = place({ lng: at * BLOCK, lat: 0 });
      parts.push('<path class="road" stroke-width="' + (at % 3 ? 4 : 9) + '" d="M' + x + ' 0V' + height + '"/>');
      parts.push('<text class="name" x="' + (x + 6) + '" y="14">' + roadAt(at) + '</text>');
    }
    const lowest = Math.ceil((middle.lat - height / 2 / scale / 1.22) / BLOCK);
    for (let at = lowest; place({ lng: 0, lat: at * BLOCK }).y > 0; at++) {
      const { y } = place({ lng: 0, lat: at * BLOCK });
      parts.push('<path class="road" stroke-width="' + (at % 4 ? 4 : 9) + '" d="M0 ' + y + 'H' + width + '"/>');
      parts.push('<text class="name" x="4" y="' + (y - 6) + '">' + roadAt(at + 5) + '</text>');
    }
    for (const spot of spots) {
      const { x, y } = place(spot);
      parts.push('<text class="district" x="' + x + '" y="' + y + '">' + spot.districtName + '</text>');
    }
    if (chosen) {
      const { x, y } = place(chosen);
      parts.push('<path fill="#ffa632" stroke="#fff" stroke-width="2" d="M' + x + ' ' + y + 'l-11-18a13 13 0 1 1 22 0z"/>');
    }
    return parts;
  }

  const distance = (a, b) => Math.hypot(a.lng - b.lng, (a.lat - b.lat) * 1.22);

  const nearestOf = (list, point) =>
    list.reduce((best, spot) => (distance(point, spot) < distance(point, best) ? spot : best));

  function look(point, closer) {
    middle = point;
    scale = closer;
    draw();
  }

  const showCountry = () =>
    look({ lng: 104.5, lat: 36 }, Math.min(svg.clientWidth / 63, svg.clientHeight / 45));

  function choose(point) {
    const nearest = nearestOf(spots, point);
    const column = Math.round(point.lng / BLOCK);
    const row = Math.round(point.lat / BLOCK);
    const isOnColumn = Math.abs(point.lng / BLOCK - column) < Math.abs(point.lat / BLOCK - row);
    const [road, along] = isOnColumn ? [roadAt(column), point.lat] : [roadAt(row + 5), point.lng];
    const number = 1 + Math.floor((along / BLOCK - Math.floor(along / BLOCK)) * 400);
    const address = point.address || road + ' ' + number + ' 号';
    const { provinceName, cityName, districtName } = nearest;
    chosen = { ...point, address };
    document.querySelector('p').textContent = provinceName + cityName + districtName + address;
    draw();
    tell({ point: { lng: point.lng, lat: point.lat }, address, provinceName, cityName, districtName });
  }

  const ask = address =>
    fetch('/baiduMap/' + address)
      .then(answer => answer.json())
      .catch(() => {
        document.querySelector('p').textContent = '网络不通畅，请重试';
      });

  async function show(text) {
    const found = await ask('spots?text=' + encodeURIComponent(text));
    if (!found) return false;
    if (!found.length) {
      document.querySelector('p').textContent = '没有找到“' + text.trim() + '”，请输入城市或区县';
      return false;
    }
    spots = found;
    chosen = undefined;
    document.querySelector('p').textContent = '点击地图选择地址';
    look(spots[0], STREETS);
    return true;
  }

  function touch(point) {
    if (scale === STREETS) return choose(point);
    if (scale < REGION) return look(point, REGION);
    const { provinceName, cityName } = nearestOf(country.cities, point);
    show(provinceName + cityName);
  }

  let grip;
  svg.onpointerdown = event => {
    svg.setPointerCapture(event.pointerId);
    grip = { x: event.clientX, y: event.clientY, middle, isMoved: false };
  };
  svg.onpointermove = event => {
    if (!grip) return;
    const [right, down] = [event.clientX - grip.x, event.clientY - grip.y];
    grip.isMoved ||= Math.hypot(right, down) > 6;
    if (!grip.isMoved) return;
    middle = { lng: grip.middle.lng - right / scale, lat: grip.middle.lat + down / scale / 1.22 };
    draw();
  };
  svg.onpointerup = ({ clientX, clientY }) => {
    const { left, top, width, height } = svg.getBoundingClientRect();
    if (grip && !grip.isMoved)
      touch({
        lng: Number((middle.lng + (clientX - left - width / 2) / scale).toFixed(6)),
        lat: Number((middle.lat - (clientY - top - height / 2) / scale / 1.22).toFixed(6)),
      });
    grip = undefined;
  };

  field.onfocus = () => tell({ keybord: true });
  field.onblur = () => tell({ keybord: false });
  document.querySelector('form').onsubmit = async event => {
    event.preventDefault();
    field.blur();
    if (!field.value.trim()) return;
    if (await show(field.value)) choose(spots[0]);
  };
  back.onclick = () => (scale === STREETS ? look(middle, REGION) : showCountry());
  // Ignores the address that the user has just chosen here, as the app sends it back.
  const hear = ({ data }) => {
    const isKnown = chosen && typeof data === 'string' && data.startsWith(chosen.address + ',');
    if (typeof data === 'string' && data.replaceAll(',', '') && !isKnown) show(data);
  };
  window.addEventListener('message', hear);
  document.addEventListener('message', hear);
  window.onresize = draw;
  showCountry();
  ask('country').then(answer => {
    country = answer ?? country;
    draw();
  });
</script>`,
  );
