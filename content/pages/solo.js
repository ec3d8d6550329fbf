// A duel against the computer: two people sit down at a table, each with a deck.

const playerSeat = 0;
const aiSeat = 1;
const stageWidth = 1920;

const soloIcons = {
  swap: "M4 8 H19 M15 4 L19 8 L15 12 M20 16 H5 M9 12 L5 16 L9 20",
  open: "M6 9 L12 15 L18 9",
  puzzles: "M5 8 H9.5 A2.5 2.5 0 1 1 13.5 8 H17 V12 A2.5 2.5 0 1 1 17 16 V20 H5 Z",
  tournament: "M7 4 H17 V9 A5 5 0 0 1 7 9 Z M7 6 H4 C4 10 5.5 11 7.5 11 M17 6 H20 C20 10 18.5 11 16.5 11 M12 14 V19 M8 20 H16",
  map: "M3 6 L9 4 L15 6 L21 4 V18 L15 20 L9 18 L3 20 Z M9 4 V18 M15 6 V20",
};

const otherModes = [
  { id: "GoPuzzles", icon: soloIcons.puzzles, title: ["残局", "Puzzles"] },
  { id: "GoTournament", icon: soloIcons.tournament, title: ["锦标赛", "Tournament"] },
  { id: "GoDuelLegends", icon: soloIcons.map, title: ["世界地图", "World map"] },
];

const soloStyles = {
  portrait: { free: true, top: 96, width: 620, height: 620, entering: { opacity: 0, shift: [0, -50], transition: "swing" } },
  table: { free: true, left: -240, bottom: 0, width: 2400, height: 760 },
  things: { free: true, top: 580, width: 620, height: 240, transition: "quick", hovered: { shift: [0, 10] } },
  deckCase: { free: true, top: 30, width: 220, height: 220, entering: { opacity: 0, scale: 0.85, transition: "swing" } },
  plate: { free: true, bottom: 24, width: 660, height: 230, padding: "26 14 26 22", gap: 2, justify: "spaceBetween" },
  deckButton: { grow: 1, basis: 0, shrink: 1, justify: "spaceBetween", padding: "22 0 16 0", mobile: { height: 72 } },
  iconButton: { width: 64, minWidth: 64, padding: 0, mobile: { width: 72, height: 72 } },
  middle: { free: true, left: 800, bottom: 46, width: 320, gap: 22, align: "center" },
  start: { width: 320, height: 104, cut: 22, shadowBlur: 12, mobile: { height: 104 } },
  startText: { color: "ink", font: "Title", fontSize: 48, bold: true },
};

/** A place on the stage so far from the seat's own side: the player sits left, the opponent right. */
function fromSide(seat, distance) {
  return seat === aiSeat ? { right: distance } : { left: distance };
}

function readSeat(number) {
  const seat = JSON.parse(bridge.GetSeatJson(number));
  const character = !seat.valid ? null : JSON.parse(number === aiSeat ? bridge.GetOpponentJson() : bridge.GetOwnerJson(seat.path));
  return { ...seat, number, character };
}

function Sitter({ seat }) {
  const picture = seat.character ? "portrait:" + seat.character.id : "guest";
  return [h("picture", { key: picture, of: picture, style: [soloStyles.portrait, fromSide(seat.number, 150), !seat.valid && { light: 0.12 }] })];
}

/** The deck as it lies on the table. The mouse may pick it up too; keys and pad have the button below. */
function DeckOnTable({ seat, onChoose }) {
  return seat.valid && h("box", { class: "things", onPointerUp: e => e.button === "left" && onChoose(), style: [soloStyles.things, fromSide(seat.number, 150)] },
    h(Showcase, { cards: seat.pickup, width: 150, style: [{ free: true, top: 0 }, fromSide(seat.number, 300)] }),
    h("picture", { key: seat.deckCase, of: "case:" + seat.deckCase, style: [soloStyles.deckCase, fromSide(seat.number, -24)] }));
}

function PlateButton({ class: name, style, onClick, disabled, children }) {
  const press = () => {
    playSound("SE_MENU_DECIDE");
    onClick();
  };
  return h("box", { class: name, onClick: press, disabled, style: [buttonStyles.plain, style] }, children);
}

function seatWords(seat) {
  const isAi = seat.number === aiSeat;
  if (!seat.valid) {
    const note = seat.name ? tr("卡组文件不存在。", "That deck no longer exists.") : tr("为这个座位选择一副卡组。", "Choose a deck for this seat.");
    return { name: tr("空位", "Free seat"), note };
  }
  if (seat.character) return { name: seat.character.name, note: seat.character.bio };
  return isAi ? { name: bridge.GetOpponentName(), note: "" } : { name: tr("旅人", "A traveller"), note: tr("从沼地那头来，带着自己的卡组。", "Came over the moor with a deck of their own.") };
}

function Plate({ seat, onChoose }) {
  const { name, note } = seatWords(seat);
  const side = seat.number === aiSeat ? "ai" : "player";
  return h(Panel, { style: [soloStyles.plate, fromSide(seat.number, 110)] },
    h(Row, null,
      h(Heading, { style: { grow: 1, basis: 0, lines: 1 } }, name),
      side === "player" ? h(Note, { style: { color: "brassLight" } }, tr("你的座位", "Your seat")) : seat.character && h(Difficulty, { character: seat.character })),
    h(Note, { style: { grow: 1, basis: 0, lines: 2, ellipsis: true, mobile: { fontSize: "textSmall" } } }, note),
    h(Row, { style: { gap: 10 } },
      h(PlateButton, { class: "choose-" + side, style: soloStyles.deckButton, onClick: onChoose },
        h(Text, { style: { grow: 1, basis: 0, lines: 1 } }, seat.valid ? seat.name : tr("选择卡组", "Choose a Deck")),
        h(Icon, { path: soloIcons.open, size: 28 })),
      h(PlateButton, { class: "random-" + side, style: soloStyles.iconButton, onClick: () => bridge.RandomizeSeat(seat.number, seat.valid ? seat.group : allDecks) },
        h(Icon, { path: deckIcons.random, size: 36 })),
      h(PlateButton, { class: "inspect-" + side, style: soloStyles.iconButton, disabled: !seat.valid, onClick: () => bridge.InspectDeck(seat.group, seat.name) },
        h(Icon, { path: deckIcons.inspect, size: 36 }))));
}

function StartButton() {
  const start = () => playSound(bridge.StartDuel() ? "SE_MENU_DECIDE" : "SE_MENU_CANCEL");
  return h("box", { class: "start", autoFocus: true, onClick: start, style: [buttonStyles.brass, soloStyles.start] },
    h("text", { style: soloStyles.startText }, tr("开始", "Start")));
}

/** Laid out for a screen of 16 to 9, and shrunk towards the lower edge on a narrower one. */
function Stage({ seats, onChoose }) {
  const width = useGlobal("width");
  const scale = Math.min(1, width / stageWidth);
  const style = { free: true, left: (width - stageWidth) / 2, bottom: 0, width: stageWidth, height: 1080, scale, shift: [0, (scale - 1) * 540] };
  return h("box", { style },
    seats.map(seat => h(Sitter, { key: seat.number, seat })),
    h("picture", { of: "table", style: soloStyles.table }),
    seats.map(seat => h(DeckOnTable, { key: seat.number, seat, onChoose: () => onChoose(seat.number) })),
    seats.map(seat => h(Plate, { key: seat.number, seat, onChoose: () => onChoose(seat.number) })),
    h("box", { style: soloStyles.middle },
      h(Button, { text: tr("交换座位", "Swap seats"), icon: soloIcons.swap, plain: true, onClick: () => bridge.SwapSeats() }),
      h(StartButton)));
}

function Solo() {
  useEffect(() => bridge.NotifyReady(), []);
  const seats = useData(() => [playerSeat, aiSeat].map(readSeat));
  const [choosing, choose] = useState(null);
  const modeStyle = { height: 60, minWidth: 0, padding: "20 0", mobile: { height: 80 } };
  return h("box", { style: { grow: 1, padding: "64 0" } },
    h(Stage, { seats, onChoose: choose }),
    h(PageTitle, {
      beside: otherModes.map(mode => h(Button, { key: mode.id, text: tr(...mode.title), icon: mode.icon, plain: true, style: modeStyle, onClick: () => bridge[mode.id]() })),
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
