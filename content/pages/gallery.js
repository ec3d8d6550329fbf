// Every component at work, to be looked at and used by mouse, keys or pad.

const gems = ["Amber", "Beryl", "Coral", "Garnet", "Jasper", "Onyx", "Opal", "Topaz"];

function Controls() {
  const [presses, setPresses] = useState(0);
  const [name, setName] = useState("");
  const [greeting, setGreeting] = useState("");
  const [isLoud, setLoud] = useState(true);
  const [gem, setGem] = useState(null);
  return h("box", { style: { direction: "row", gap: "gapWide" } },
    h(Panel, { title: "Buttons", style: { grow: 1, basis: 0 } },
      h(Row, null,
        h(Button, { text: "Press me", autoFocus: true, onClick: () => setPresses(presses + 1) }),
        h(Button, { text: "Plain", plain: true, onClick: () => setPresses(0) }),
        h(Button, { text: "Locked", disabled: true, onClick: () => {} })),
      h(Text, null, presses === 1 ? "Pressed once" : "Pressed " + presses + " times"),
      h(Check, { text: "With sound", isOn: isLoud, onChange: setLoud }),
      h(Note, null, isLoud ? "Everybody hears it." : "Not a sound."),
      h(Progress, { share: presses / 10 })),
    h(Panel, { title: "Typing", style: { grow: 1, basis: 0 } },
      h(Field, { class: "name", value: name, hint: "Your name", limit: 24, onChange: setName, onSubmit: text => setGreeting("Welcome, " + text + ".") }),
      h(Text, null, greeting || "Nobody is here."),
      h(Note, null, name.length + " of 24 letters"),
      h(Field, { kind: "password", hint: "Password" }),
      h(Choice, { title: "A stone", options: gems.map((text, id) => ({ id, text })), now: gem, onChange: setGem })));
}

function Tiles() {
  const [chosen, setChosen] = useState(0);
  const [isReady, setReady] = useState(false);
  return h("box", { style: { gap: "gapWide" } },
    h("box", { style: { direction: "row", gap: "gapWide", wrap: true } }, gems.slice(0, 6).map((gem, i) =>
      h(Card, { key: gem, title: gem, note: 40 + i + " cards", picture: "gem:" + i, isChosen: i === chosen, onClick: () => setChosen(i) }))),
    h("box", { style: { direction: "row", gap: "gapWide" } },
      h("box", { style: { grow: 1, basis: 0, gap: 12 } },
        h(Seat, { name: "Dorrel", note: "Glasswright", isReady: true }),
        h(Seat, { name: "You", note: gems[chosen], isReady, onClick: () => setReady(!isReady) })),
      h("box", { style: { grow: 1, basis: 0, gap: 12 } },
        h(Seat, { note: "Press to sit down", onClick: () => {} }),
        h(Seat, { name: "A guest with a very long name indeed", picture: "gem:3" }))));
}

function Rows() {
  const [chosen, setChosen] = useState(-1);
  return h("box", { style: { grow: 1, gap: "gap" } },
    h(Text, null, chosen < 0 ? "None chosen" : "Chosen: row " + (chosen + 1)),
    h(List, { class: "gem-list", count: 5000, pitch: 68, row: i =>
      h(Entry, { text: gems[i % 8] + " " + (i + 1), note: "No. " + (i + 1), picture: "gem:" + i % 8, isChosen: i === chosen, onClick: () => setChosen(i) }) }));
}

function Gallery() {
  const [page, setPage] = useState("controls");
  const [asks, setAsks] = useState(false);
  useEffect(() => bridge.NotifyReady(), []);
  const show = { controls: Controls, tiles: Tiles, rows: Rows }[page];
  return h("box", { style: { grow: 1, padding: "90 50", gap: "gapWide" } },
    h("box", { style: { direction: "row", justify: "spaceBetween", align: "end" } },
      h("text", { style: { font: "Title", fontSize: "title", color: "brassLight" } }, "Pages"),
      h(Tabs, { now: page, onChange: setPage, tabs: [{ id: "controls", text: "Controls" }, { id: "tiles", text: "Tiles" }, { id: "rows", text: "Rows" }] }),
      h(Button, { text: "Ask me", plain: true, onClick: () => setAsks(true) })),
    h(show),
    asks && h(Dialog, {
      title: "Leave the table?", onClose: () => setAsks(false), buttons: [
        h(Button, { key: "stay", text: "Stay", plain: true, onClick: () => setAsks(false) }),
        h(Button, { key: "leave", text: "Leave", autoFocus: true, onClick: () => setAsks(false) })],
    }, h(Text, null, "The duel counts as lost, and the seat becomes free.")));
}

mount(Gallery);
