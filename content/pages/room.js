// The room: two seats, the rules of the table, and the buttons to get ready and start.

function Room() {
  useEffect(() => bridge.NotifyReady(), []);
  const lobby = useData(() => JSON.parse(bridge.GetLobbyJson()));
  return h("box", { style: { grow: 1, justify: "center", padding: "400 0", gap: "gap" } },
    lobby.seats.map(seat => h(Seat, { key: seat.index, name: seat.name, note: seat.deckName, isReady: seat.ready })));
}

mount(Room);
