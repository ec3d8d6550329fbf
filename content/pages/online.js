// Playing with people: host a room or join one by its address. On the second tab two bots sit down, and the player watches.

const onlineStyles = {
  plate: { height: 330, padding: "26 18 26 24", gap: 10, mobile: { height: 380 } },
  wide: { grow: 1, basis: 0, minWidth: 0 },
  name: { free: true, left: 790, bottom: 24, width: 340, padding: "22 16 22 22", gap: 8 },
  note: { grow: 1, basis: 0, mobile: { fontSize: "textSmall" } },
};

const roomModes = [
  { id: 0, name: ["单局决斗", "Single Duel"], note: ["两人对决，一局定胜负。", "Two players, and one duel decides."] },
  { id: 1, name: ["三局两胜", "Best of Three"], note: ["先胜两局者获胜，每局之间可以更换副卡组。", "First to two wins. Side Decks are used in between."] },
  { id: 2, name: ["双打", "Tag"], note: ["两人一队轮流出战，空位可以交给AI。", "Two teams of two take turns. AI can fill free seats."] },
];

/** A table with the player on one seat and the other one free. */
const emptyTable = [{ number: 0, occupied: true }, { number: 1 }];

/** A button that plays no sound of success if the game refuses. */
function LaunchButton({ text, launch, disabled, autoFocus }) {
  return h(Button, { text, disabled, autoFocus, silent: true, onClick: () => playSound(launch() ? "SE_MENU_DECIDE" : "SE_MENU_CANCEL") });
}

function HostPlate() {
  const [mode, setMode] = useState(0);
  return h(Panel, { title: tr("创建主机", "Host a Duel"), style: [tableStyles.plate, onlineStyles.plate, fromSide(0, 110)] },
    h(Tabs, { tabs: roomModes.map(({ id, name }) => ({ id, text: tr(...name) })), now: mode, onChange: setMode }),
    h("box", { style: onlineStyles.note },
      h(Note, null, tr(...roomModes[mode].note)),
      h(Note, null, tr("卡组不作检查。", "Decks are not checked."))),
    h(LaunchButton, { text: tr("创建房间", "Open a Room"), autoFocus: true, launch: () => bridge.Host(mode) }));
}

function JoinPlate() {
  const [address, setAddress] = useState(bridge.GetJoinAddress());
  const [port, setPort] = useState(bridge.GetJoinPort());
  const isJoining = useData(() => bridge.IsJoining());
  const join = () => bridge.Join(address, port);
  return h(Panel, { title: tr("加入朋友", "Join a Friend"), style: [tableStyles.plate, onlineStyles.plate, fromSide(1, 110)] },
    h(Row, { style: { gap: 10 } },
      h(Field, { class: "address", value: address, hint: tr("主机地址", "Address"), limit: 253, onChange: setAddress, onSubmit: join, style: onlineStyles.wide }),
      h(Field, { class: "port", value: port, hint: tr("端口", "Port"), kind: "integer", limit: 5, onChange: setPort, onSubmit: join, style: { width: 150 } })),
    h(Note, { style: onlineStyles.note }, isJoining ? tr("正在连接…", "Connecting…") : tr(
      "地址和端口显示在房主的房间上方。通过互联网加入时，请输入房主路由器的公网地址，路由器还须转发该端口。",
      "The host sees address and port above the room. Over the internet, enter the public address of the host's router, which has to forward that port.")),
    h(LaunchButton, { text: tr("加入房间", "Join"), launch: join }));
}

/** The field for the player's name. If it is left blank, the name stays as it was. */
function NamePlate() {
  const stored = useData(() => bridge.GetPlayerName());
  const [typed, setTyped] = useState(null);
  const rename = name => {
    setTyped(name);
    if (name.trim()) bridge.SetPref("DuelPlayerName0", name.trim());
  };
  useSignal("dataVersion", () => setTyped(null));
  return h(Panel, { style: onlineStyles.name },
    h(Note, { style: { color: "brassLight" } }, tr("你的名字", "Your name")),
    h(Field, { class: "name", value: typed === null ? stored : typed, limit: 19, onChange: rename }));
}

function People() {
  return h(Table, { seats: emptyTable },
    h(HostPlate), h(NamePlate), h(JoinPlate));
}

function readBotSeat(number) {
  const seat = JSON.parse(bridge.GetBotSeatJson(number));
  return { ...seat, number, character: seat.valid ? JSON.parse(bridge.GetOwnerJson(seat.path)) || { id: seat.botId } : null };
}

function BotPlate({ seat, onChoose }) {
  const note = seat.valid ? seat.character.bio : tr("为这个座位选择一副卡组。", "Choose a deck for this seat.");
  return h(SeatPlate, {
    seat, note, onChoose, side: "bot" + seat.number,
    name: seat.valid ? seat.botName : tr("空位", "Free seat"),
    beside: seat.valid && seat.characterId && h(Difficulty, { character: seat.character }),
    onRandom: group => bridge.RandomizeBotSeat(seat.number, group),
  });
}

function Bots() {
  const seats = useData(() => [0, 1].map(readBotSeat));
  const [choosing, choose] = useState(null);
  return [
    h(Table, { key: "table", seats, onChoose: choose },
      seats.map(seat => h(BotPlate, { key: seat.number, seat, onChoose: () => choose(seat.number) })),
      h("box", { style: tableStyles.middle },
        h(Button, { text: tr("交换座位", "Swap Seats"), icon: swapIcon, plain: true, onClick: () => bridge.SwapBotSeats() }),
        h(MainButton, { class: "watch", text: tr("观战", "Watch"), plain: !seats.every(seat => seat.valid), onClick: () => bridge.StartBotDuel() }))),
    choosing !== null && h(DeckChooser, {
      key: "chooser",
      current: seats[choosing].path,
      forBot: true,
      onPick: (group, name) => bridge.SetBotSeatDeck(choosing, group, name),
      onRandom: group => bridge.RandomizeBotSeat(choosing, group),
      onClose: () => choose(null),
    }),
  ];
}

function Online() {
  useEffect(() => bridge.NotifyReady(), []);
  const [tab, setTab] = useState("people");
  useSignal("resetVersion", () => setTab("people"));
  const tabs = [{ id: "people", text: tr("与人对战", "Play with People") }, { id: "bots", text: tr("观看AI对战", "Watch AI Duels") }];
  return h("box", { style: { grow: 1, padding: "64 0" } },
    tab === "people" ? h(People, { key: "people" }) : h(Bots, { key: "bots" }),
    h(PageTitle, { key: "title", beside: h(Tabs, { tabs, now: tab, onChange: setTab }) }, tr("联机对战", "Multiplayer")));
}

mount(Online);
