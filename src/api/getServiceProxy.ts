/** Answers a getter that creates its client on the first call. */
export function getServiceProxy<Client>(ClientClass: new () => Client) {
  let client: Client | undefined;
  return () => {
    client ??= new ClientClass();
    return client;
  };
}
