/** A getter that builds its client on the first call and answers the same one ever after. */
export function getServiceProxy<Client>(ClientClass: new () => Client) {
  let client: Client | undefined;
  return () => {
    client ??= new ClientClass();
    return client;
  };
}
