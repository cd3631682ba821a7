import { Component, createRef } from 'react';
import { ApiUrlConfig } from '../../api/ServiceConfig';
import { type Area, CounterCheckAddress, filterAddress, type PickedNames } from '../../model/addressAreas';
import { loadAreas } from '../../model/settings/loadAreas';
import { WebViewSwitch } from '../WebViewSwitch/WebViewSwitch';

export interface PickedAddress {
  longitude: number;
  latitude: number;
  address: string;
  /** Undefined if the area table does not have these names. */
  area?: Area;
}

interface Props {
  /** The province, city and district that the map shows first. */
  names?: string[];
  onPick: (picked: PickedAddress) => void;
  /** Called when an input field on the web page opens or closes the keyboard. */
  onKeyboard?: (isOpen: boolean) => void;
}

interface Message extends PickedNames {
  keybord?: boolean;
  point?: { lng: number | string; lat: number | string };
  address?: string;
}

/** The map on which the user chooses an address. It is a page of the platform's website. */
export class AddressMapPage extends Component<Props> {
  private page = createRef<WebViewSwitch>();

  /** Moves the map to an area. */
  showArea = (province = '', city = '', district = '') => this.show(filterAddress(province, city, district));

  /** Moves the map to the place with this name. */
  show = (text: string) => this.page.current?.postMessage(text);

  private receive = async ({ data }: { data: string }) => {
    const message = read(data);
    if (message.keybord !== undefined) this.props.onKeyboard?.(message.keybord);
    const [longitude, latitude] = [message.point?.lng, message.point?.lat].map(Number);
    if (Number.isNaN(longitude) || Number.isNaN(latitude)) return;
    await loadAreas();
    this.props.onPick({
      longitude,
      latitude,
      address: message.address ?? '',
      area: CounterCheckAddress(message),
    });
  };

  render() {
    return (
      <WebViewSwitch
        ref={this.page}
        url={`${ApiUrlConfig.WEB_API}/baiduMap/Index.html`}
        showTitleBar={false}
        onLoad={() => this.showArea(...(this.props.names ?? []))}
        onMessage={this.receive}
      />
    );
  }
}

/** Answers an empty message if the text is no JSON object. */
function read(text: string): Message {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}
