// The deck library: groups and decks to manage, or a deck to pick for another screen.

const decksStyles = {
  page: { grow: 1, padding: "64 0 64 40" },
  newDeck: { height: 60, mobile: { height: 80 } },
};

const onlineIcon = "M12 3 A9 9 0 1 0 12 21 A9 9 0 1 0 12 3 M3.5 12 H20.5 M12 3 C7.5 8 7.5 16 12 21 C16.5 16 16.5 8 12 3";

function openDeckMenu(deck) {
  bridge.OpenDeckMenu(deck.group, deck.name);
}

const menuAction = { name: "deck-menu", icon: deckIcons.menu, run: openDeckMenu };

function GroupButtons({ group }) {
  return [
    h(Button, { key: "new", text: tr("新建分组", "New Group"), icon: deckIcons.add, plain: true, onClick: () => bridge.CreateGroup() }),
    h(Button, {
      key: "menu", text: tr("分组操作", "Group Actions"), icon: deckIcons.menu, plain: true, disabled: group === "" || group === allDecks,
      onClick: () => bridge.OpenGroupMenu(group),
    }),
    bridge.HasOnlineDecks() && h(Button, { key: "online", text: tr("在线卡组", "Online Decks"), icon: onlineIcon, plain: true, onClick: () => bridge.GoOnlineDecks() }),
  ];
}

function Decks() {
  useEffect(() => bridge.NotifyReady(), []);
  const { manages, current, initial } = useData(() => ({
    manages: bridge.IsManageMode(), current: bridge.GetCurrentDeckPath(), initial: bridge.GetInitialGroup(),
  }));
  const groups = useGroups();
  const visit = useGlobal("resetVersion");
  const jump = visit + ":" + useGlobal("selectVersion");
  const selected = useGlobal("selectGroup");
  const renamed = useGlobal("selectDeck");

  // What the player chose holds until the next visit, or until the game selects a group.
  const start = useMemo(() => ({ group: initial, jump }), [visit]);
  const [chosen, choose] = useState({});
  const own = chosen.jump === jump ? chosen : {};
  const wanted = own.group ?? (start.jump === jump ? start.group : selected);
  const group = groups.some(({ name }) => name === wanted) ? wanted : allDecks;
  const search = own.search ?? "";
  useEffect(() => bridge.SetCurrentGroup(group), [group, groups]);

  const beside = [
    h(DeckSearch, { key: "search", value: search, onChange: text => choose({ jump, group, search: text }) }),
    manages && h(Button, {
      key: "new", text: tr("新建卡组", "New Deck"), icon: deckIcons.add, style: decksStyles.newDeck,
      onClick: () => bridge.CreateDeck(group === allDecks ? "" : group),
    }),
  ];
  return h("box", { style: decksStyles.page },
    h(PageTitle, { beside }, manages ? tr("卡组", "Decks") : tr("选择卡组", "Choose a Deck")),
    h("box", { style: chooserStyles.columns },
      h(GroupColumn, { groups, group, visit: jump, onOpen: name => choose({ jump, group: name, search }) }, manages && h(GroupButtons, { group })),
      h(DeckGrid, {
        key: jump + ":" + group, group, current, begin: renamed || current, search, takesFocus: own.jump === undefined,
        action: manages ? menuAction : inspectAction,
        hint: manages && tr("选择卡组即可编辑", "Choose a deck to edit it"),
        onPick: deck => bridge.PickDeck(deck.group, deck.name),
      })));
}

mount(Decks);
