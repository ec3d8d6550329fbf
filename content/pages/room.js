// The room: the table with its two seats, the rules it plays by, and the buttons to get ready and start.

const roomStyles = {
  plate: { height: 180, padding: "26 18 26 22" },
  rules: { free: true, left: 770, top: 150, width: 380, padding: "26 18 26 22", gap: 8 },
  addresses: { height: 60, padding: "24 0", background: "panelTop", backgroundFoot: "panelFoot", border: "brass 38%", cut: "cut" },
  badge: { height: 44, padding: "16 0", justify: "center", shrink: 0, borderWidth: 2, cut: "cutSmall", background: "well", transition: "quick" },
  chat: { height: 60, minWidth: 160, mobile: { height: 80 } },
  line: { height: 64, justify: "center" },
  lineButton: { minWidth: 120, mobile: { height: 72 } },
  status: { height: 104, width: 320, padding: "16 0", justify: "center", background: "night 72%", cut: "cut" },
};

/** A seat of the lobby in the shape that the table draws. */
function tableSeat(seat) {
  return { ...seat, number: seat.index, valid: seat.hasDeck, pickup: seat.pickup || [], character: seat.characterId && { id: seat.characterId } };
}

function ReadyBadge({ isReady }) {
  const color = isReady ? "ready" : "attention";
  return h("box", { style: [roomStyles.badge, { border: color }] },
    h("text", { style: { color, fontSize: "textSmall", bold: true, lines: 1 } }, isReady ? tr("准备完毕", "Ready") : tr("未准备", "Not ready")));
}

/** A seat's plate in the room of a solo duel. Nobody waits there, so it has no buttons. */
function SoloPlate({ seat }) {
  return h(Panel, { style: [tableStyles.plate, roomStyles.plate, fromSide(seat.number, 110)] },
    h(Heading, { style: { lines: 1, ellipsis: true } }, seat.characterName || seat.name || ""),
    h("box", { style: roomStyles.line }, h(Text, { style: { lines: 1, ellipsis: true } }, deckTitle(seat.deckName) || "")));
}

/** What another player's plate says under the name. Until the duel begins the host can remove them, or give the free seat to an AI. */
function GuestLine({ seat, isManaged }) {
  const note = !seat.occupied ? tr("等待对手加入…", "Waiting for an opponent…") : deckTitle(seat.deckName) || tr("未公开卡组", "Hasn't shown a deck");
  return h(Row, { style: roomStyles.line },
    h(Text, { style: [{ grow: 1, basis: 0, lines: 1, ellipsis: true }, !seat.deckName && { color: "quiet" }] }, note),
    isManaged && (seat.occupied
      ? h(Button, { key: "kick", text: tr("踢出", "Kick"), plain: true, style: roomStyles.lineButton, onClick: () => bridge.Kick(seat.number) })
      : h(Button, { key: "add", text: tr("添加AI", "Add an AI"), plain: true, style: roomStyles.lineButton, onClick: () => bridge.AddBot() })));
}

function RoomPlate({ seat, isOpen, isManaged, onChoose }) {
  const roles = [seat.isSelf && tr("你", "You"), seat.isHost && tr("房主", "Host"), seat.wins > 0 && `★${seat.wins}`].filter(Boolean).join(" · ");
  return h(Panel, { style: [tableStyles.plate, roomStyles.plate, fromSide(seat.number, 110)] },
    h(Row, null,
      h(Heading, { style: { grow: 1, basis: 0, lines: 1, fontSizeMin: 24, ellipsis: true } }, seat.occupied ? seat.name : tr("空位", "Free seat")),
      roles && h(Note, { style: { color: "brassLight", lines: 1, shrink: 0 } }, roles),
      seat.occupied && isOpen && h(ReadyBadge, { isReady: seat.ready })),
    seat.isSelf
      ? h(DeckButtons, {
        side: "own", deckName: seat.deckName, disabled: seat.ready, onChoose,
        onRandom: () => bridge.RandomizeDeck(seat.hasDeck ? seat.deckGroup : allDecks),
        onInspect: () => bridge.InspectDeck(seat.deckGroup, seat.deckName),
      })
      : h(GuestLine, { seat, isManaged }));
}

function Rule({ name, value }) {
  return h(Row, { style: { justify: "spaceBetween" } },
    h(Note, { style: { lines: 1, mobile: { fontSize: "textSmall" } } }, name),
    h("text", { style: [textStyles.number, { lines: 1 }] }, String(value)));
}

function Rules({ lobby }) {
  return h(Panel, { title: lobby.matchMode ? tr("三局两胜", "Best of Three") : tr("单局决斗", "Single Duel"), style: roomStyles.rules },
    h(Rule, { name: tr("基本分", "Life points"), value: lobby.startLp }),
    h(Rule, { name: tr("初始手卡", "Opening hand"), value: lobby.startHand }),
    h(Rule, { name: tr("每回合抽卡", "Draws a turn"), value: lobby.drawCount }),
    h(Rule, { name: tr("每回合秒数", "Seconds a turn"), value: lobby.timeLimit || tr("不限制", "No limit") }),
    lobby.observers > 0 && h(Rule, { name: tr("观战人数", "Watching"), value: lobby.observers }),
    h(Note, { style: { lines: 1, ellipsis: true } }, lobby.banlist),
    lobby.noCheckDeck && h(Note, { style: { lines: 1, ellipsis: true } }, tr("卡组不作检查", "Decks are not checked")),
    lobby.noShuffleDeck && h(Note, { style: { lines: 1, ellipsis: true } }, tr("卡组不洗切", "Decks are not shuffled")));
}

/** The first addresses of this machine; Room Details has the others. The loopback address is shown only if there is no other. */
function Addresses({ lobby }) {
  const reachable = lobby.hostAddresses.filter(address => !address.startsWith("127."));
  const shown = reachable.length > 0 ? reachable.slice(0, 2) : ["127.0.0.1"];
  if (reachable.length > 2) shown.push(`+${reachable.length - 2}`);
  return h(Row, { style: roomStyles.addresses },
    h(Note, { style: { color: "brassLight", lines: 1 } }, tr("房间地址", "Others join at")),
    h("text", { style: [textStyles.number, { lines: 1 }] }, shown.join("  ·  ")),
    h(Note, { style: { color: "brassLight", lines: 1 } }, tr("端口", "Port")),
    h("text", { style: [textStyles.number, { lines: 1 }] }, String(lobby.hostPort)));
}

/** What the room waits for. Once the duel has begun keys and pad wait here, where a press too many opens nothing. */
function Status({ lobby }) {
  const waits = lobby.hasBegun && !lobby.fromSolo;
  return h("box", { class: "status", autoFocus: waits, onClick: waits && (() => {}), style: roomStyles.status },
    h(Text, { style: { textAlign: "center" } }, lobby.status));
}

/**
 * The main button: Ready, then Start for the host; in between, what the room waits for. Above it, a player who is not ready may watch, and a watcher sit down.
 * Ready and Start are two elements, so that a double click on the one does not press the other.
 */
function Actions({ lobby, self }) {
  const isPlaying = self && !lobby.fromSolo && !lobby.hasBegun;
  const main = lobby.canStart && !lobby.fromSolo && !lobby.hasBegun ? { key: "start", text: tr("开始", "Start"), onClick: () => bridge.StartDuel() }
    : isPlaying && !self.ready && { key: "ready", text: tr("准备", "Ready"), onClick: () => bridge.ToggleReady() };
  const canSit = !self && !lobby.fromSolo && !lobby.hasBegun && lobby.seats.some(seat => !seat.occupied);
  return h("box", { style: tableStyles.middle },
    isPlaying && !self.ready && h(Button, { key: "watch", text: tr("观战", "Watch"), plain: true, onClick: () => bridge.Watch() }),
    canSit && h(Button, { key: "sit", text: tr("入座", "Take a Seat"), plain: true, autoFocus: true, onClick: () => bridge.TakeSeat() }),
    isPlaying && self.ready && h(Button, { key: "undo", text: tr("取消准备", "Not Ready"), plain: true, autoFocus: !main, onClick: () => bridge.ToggleReady() }),
    main ? h(MainButton, { class: "main", ...main }) : h(Status, { key: "status", lobby }));
}

function Room() {
  useEffect(() => bridge.NotifyReady(), []);
  const lobby = useData(() => JSON.parse(bridge.GetLobbyJson()));
  const [isChoosing, choose] = useState(false);
  const seats = lobby.seats.map(tableSeat);
  const self = seats.find(seat => seat.isSelf);
  const isOpen = !lobby.hasBegun && !lobby.siding;
  if (lobby.fromSolo) {
    return h("box", { style: { grow: 1, padding: "64 0" } },
      h(Table, { seats, isSettled: true, onChoose: () => {} },
        seats.map(seat => seat.occupied && h(SoloPlate, { key: seat.number, seat })),
        h(Actions, { lobby, self })),
      h(PageTitle, null, tr("单人决斗", "Solo")));
  }
  return h("box", { style: { grow: 1, padding: "64 0" } },
    h(Table, { seats, onChoose: number => choose(!!self && number === self.number && !self.ready) },
      h(Rules, { lobby }),
      seats.map(seat => (seat.occupied || isOpen) && h(RoomPlate, {
        key: seat.number, seat, isOpen, isManaged: lobby.isHost && isOpen && !seat.isSelf, onChoose: () => choose(true),
      })),
      h(Actions, { lobby, self })),
    h(PageTitle, {
      beside: [
        lobby.fromLocalHost && h(Addresses, { key: "addresses", lobby }),
        h(Button, { key: "chat", text: lobby.chat, plain: true, style: roomStyles.chat, onClick: () => bridge.SwitchChat() }),
      ],
    }, tr("房间", "Room")),
    isChoosing && self && h(DeckChooser, {
      title: tr("选择你的卡组", "Choose Your Deck"),
      current: self.hasDeck ? deckPath({ group: self.deckGroup, name: self.deckName }) : "",
      onPick: (group, name) => bridge.SubmitDeck(group, name),
      onRandom: group => bridge.RandomizeDeck(group),
      onClose: () => choose(false),
    }));
}

mount(Room);
