// A duel against the computer: two people sit down at a table, each with a deck.

const playerSeat = 0;
const aiSeat = 1;

const soloIcons = {
  puzzles: "M5 8 H9.5 A2.5 2.5 0 1 1 13.5 8 H17 V12 A2.5 2.5 0 1 1 17 16 V20 H5 Z",
  tournament: "M7 4 H17 V9 A5 5 0 0 1 7 9 Z M7 6 H4 C4 10 5.5 11 7.5 11 M17 6 H20 C20 10 18.5 11 16.5 11 M12 14 V19 M8 20 H16",
  map: "M3 6 L9 4 L15 6 L21 4 V18 L15 20 L9 18 L3 20 Z M9 4 V18 M15 6 V20",
};

const otherModes = [
  { id: "GoPuzzles", icon: soloIcons.puzzles, title: ["残局", "Puzzles"] },
  { id: "GoTournament", icon: soloIcons.tournament, title: ["锦标赛", "Tournament"] },
  { id: "GoDuelLegends", icon: soloIcons.map, title: ["世界地图", "World Map"] },
];

function readSeat(number) {
  const seat = JSON.parse(bridge.GetSeatJson(number));
  const character = !seat.valid ? null : JSON.parse(number === aiSeat ? bridge.GetOpponentJson() : bridge.GetOwnerJson(seat.path));
  return { ...seat, number, character };
}

function seatWords(seat) {
  const isAi = seat.number === aiSeat;
  if (!seat.valid) {
    const note = seat.name ? tr("卡组文件不存在。", "That deck no longer exists.") : tr("为这个座位选择一副卡组。", "Choose a deck for this seat.");
    return { name: tr("空位", "Free seat"), note };
  }
  if (seat.character) return { name: seat.character.name, note: seat.character.bio };
  if (isAi) return { name: bridge.GetOpponentName(), note: "" };
  return { name: bridge.GetPlayerName(), note: tr("一位旅人，带着自己的卡组从荒原那头走来。", "A traveller who came over the moor with a deck of their own.") };
}

function Plate({ seat, onChoose }) {
  const { name, note } = seatWords(seat);
  const isAi = seat.number === aiSeat;
  return h(SeatPlate, {
    seat, name, note, onChoose, side: isAi ? "ai" : "player",
    beside: isAi ? seat.character && h(Difficulty, { character: seat.character }) : h(Note, { style: { color: "brassLight" } }, tr("你的座位", "Your seat")),
    onRandom: group => bridge.RandomizeSeat(seat.number, group),
  });
}

function Solo() {
  useEffect(() => bridge.NotifyReady(), []);
  const seats = useData(() => [playerSeat, aiSeat].map(readSeat));
  const [choosing, choose] = useState(null);
  const modeStyle = { height: 60, minWidth: 0, padding: "20 0", mobile: { height: 80 } };
  return h("box", { style: { grow: 1, padding: "64 0" } },
    h(Table, { seats, onChoose: choose },
      seats.map(seat => h(Plate, { key: seat.number, seat, onChoose: () => choose(seat.number) })),
      h("box", { style: tableStyles.middle },
        h(Button, { text: tr("交换座位", "Swap Seats"), icon: swapIcon, plain: true, onClick: () => bridge.SwapSeats() }),
        h(MainButton, { class: "start", text: tr("开始", "Start"), plain: !seats.every(seat => seat.valid), onClick: () => bridge.StartDuel() }))),
    h(PageTitle, {
      beside: otherModes.map(mode =>
        h(Button, { key: mode.id, text: tr(...mode.title), icon: mode.icon, plain: true, style: modeStyle, onClick: () => bridge[mode.id]() })),
    }, tr("单人决斗", "Solo")),
    choosing !== null && h(DeckChooser, {
      title: choosing === aiSeat ? tr("选择对手", "Choose an Opponent") : tr("选择你的卡组", "Choose Your Deck"),
      current: seats[choosing].path,
      byDifficulty: choosing === aiSeat,
      onPick: (group, name) => bridge.SetSeatDeck(choosing, group, name),
      onRandom: group => bridge.RandomizeSeat(choosing, group),
      onClose: () => choose(null),
    }));
}

mount(Solo);
