using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;

namespace Corvane3.Tests.Client;

public sealed class PageControlTests
{
    [Fact]
    public void A_dialog_takes_keys_and_back_press_and_gives_the_selection_back()
    {
        using var page = new TestPage("""
            mount(() => {
              const [asks, ask] = useState(false);
              const [said, say] = useState("-");
              return h("box", null,
                h(Button, { text: "Ask", autoFocus: true, onClick: () => ask(true) }), h(Button, { text: "Below", onClick: () => say("below") }), said,
                asks && h(Dialog, { title: "Sure?", onClose: () => ask(false), buttons: [
                  h(Button, { text: "No", onClick: () => say("no") }), h(Button, { text: "Yes", autoFocus: true, onClick: () => say("yes") })] }));
            });
            """);
        page.Renderer.FocusTarget!.Select(SelectionCause.Move);
        page.Press(Key.Enter);
        page.Press(Key.Enter);
        Assert.Equal("Ask Below yes Sure? No Yes", page.Texts);
        page.Press(Key.Left);
        for (var i = 0; i < 3; i++) page.Press(Key.Up); // nothing outside can be reached
        page.Press(Key.Enter);
        Assert.Equal("Ask Below no Sure? No Yes", page.Texts);
        page.Press(Key.Escape);
        page.Press(Key.Down);
        page.Press(Key.Enter);
        Assert.Equal("Ask Below below", page.Texts);
    }

    [Fact]
    public void Keys_begin_in_the_dialog_that_is_open()
    {
        using var page = new TestPage("""
            mount(() => {
              const [said, say] = useState("-");
              return h("box", null, h(Button, { text: "Below", autoFocus: true, onClick: () => say("below") }), said,
                h(Dialog, { title: "News", onClose: () => {}, buttons: h(Button, { text: "Read", onClick: () => say("read") }) }));
            });
            """);
        page.Renderer.FocusTarget!.Select(SelectionCause.Move);
        page.Press(Key.Enter);
        Assert.Equal("Below read News Read", page.Texts);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Keys_stay_on_a_button_that_cannot_be_pressed_any_more(bool isClickedFirst)
    {
        using var page = new TestPage("""
            mount(() => {
              const [at, turn] = useState(1);
              return h("box", null, h(Button, { text: "Next", disabled: at === 3, onClick: () => turn(at + 1) }),
                h(Button, { text: "First", onClick: () => turn(1) }), at);
            });
            """);
        if (isClickedFirst) page.Click("Next");
        else page.Renderer.FocusTarget!.Select(SelectionCause.Move);
        for (var i = 0; i < 4; i++) page.Press(Key.Enter);
        Assert.Equal("Next First 3", page.Texts);
        page.Press(Key.Down);
        page.Press(Key.Enter);
        Assert.Equal("Next First 1", page.Texts);
        page.Press(Key.Up);
        page.Press(Key.Enter);
        Assert.Equal("Next First 2", page.Texts);
    }

    [Fact]
    public void An_arrow_key_frames_what_was_clicked_also_if_it_leads_no_further()
    {
        using var page = new TestPage("""mount(() => h("box", null, h(Button, { text: "Alone", onClick: () => {} })));""");
        page.Click("Alone");
        Assert.False(IsFramed());
        page.Press(Key.Down);
        Assert.True(IsFramed());

        bool IsFramed() => page.Renderer.Node.GetInChildren<Shape>().Any(static shape => shape is { Node.Name: "Focus", Enabled: true });
    }

    [Fact]
    public void A_field_of_a_page_is_a_text_field_of_the_game()
    {
        using var page = new TestPage("""
            mount(() => {
              const [text, setText] = useState("");
              const [said, say] = useState("");
              return h("box", null, h(Field, { hint: "Name", value: text, onChange: text => setText(text.toUpperCase()),
                  onSubmit: say, onBlur: () => say(said + "!") }),
                h(Button, { text: "Other", onClick: () => {} }), said);
            });
            """);
        page.Click("Name");
        Assert.NotNull(page.Tree.Events.Editing);
        foreach (var text in new[] { "多", "ab", "c" })
        {
            page.User.Type(text);
            page.Frame();
        }
        Assert.Equal("多ABC Other", page.Texts);
        page.Press(Key.Enter);
        Assert.Equal("多ABC Other 多ABC", page.Texts);
        Assert.Null(page.Tree.Events.Editing);
        page.Click("Other");
        Assert.Equal("多ABC Other 多ABC!", page.Texts);
    }

    [Fact]
    public void A_panel_lights_up_with_its_texts_but_without_its_buttons()
    {
        using var page = new TestPage("""
            const style = { width: 200, height: 80, hovered: { scale: 1.5 } };
            mount(() => h("box", { onClick: () => {} }, h("text", { style }, "Panel"), h("text", { style, onClick: () => {} }, "Button")));
            """);
        page.Click("Panel");
        Assert.Equal([1.5f, 1], page.Renderer.Node.GetInChildren<Label>().Select(label => label.Node.Transform.Scale.X));
    }

    [Fact]
    public void Pictures_come_late_and_leave_a_hidden_page_without_the_script()
    {
        var come = new Dictionary<string, Texture>();
        using var page = new TestPage("""
            let renders = 0;
            mount(() => { renders++; return h("box", null, h("picture", { of: "case:1", style: { width: 50, height: 50 } }), renders); });
            """, start: renderer => renderer.Pictures = key => come.GetValueOrDefault(key));
        var picture = page.Renderer.Node.GetInChildren<Pages.PagePicture>().Single();
        Assert.Null(picture.Texture);
        come["case:1"] = Texture.White;
        page.Renderer.RefreshPictures();
        Assert.Equal(0, picture.Arrived); // it fades in, without a flash before
        page.Frame();
        Assert.Same(Texture.White, picture.Texture);
        page.Renderer.IsShown = false;
        page.Renderer.RefreshPictures();
        Assert.Null(picture.Texture);
        page.Renderer.IsShown = true;
        Assert.Same(Texture.White, picture.Texture);
        page.Frame();
        Assert.Equal("1", page.Texts);
    }

    [Theory]
    [InlineData("onPointerDown", "down 10 20 left")]
    [InlineData("onPointerMove", "move 10 20 left")]
    [InlineData("onWheel", "wheel 10 20 left 1")]
    public void Events_say_where_in_the_element_they_happened(string listener, string said)
    {
        using var page = new TestPage($$"""
            mount(() => {
              const [said, say] = useState("");
              const hear = e => say("{{said.Split(' ')[0]}} " + Math.round(e.x) + " " + Math.round(e.y) + " " + e.button + (e.wheel ? " " + e.wheel : ""));
              return h("box", { {{listener}}: hear, style: { free: true, left: 100, top: 200, width: 300, height: 300 } }, said);
            });
            """);
        page.User.MovePointer(new(110, 1080 - 220));
        page.Frame();
        page.User.SetMouse(MouseButton.Left, true);
        page.User.TurnWheel(new(0, 1));
        page.Frame();
        Assert.Equal(said, page.Texts);
    }

    [Fact]
    public void A_page_learns_where_its_elements_stand()
    {
        using var page = new TestPage("""
            mount(() => {
              const box = useRef();
              const [area, setArea] = useState({});
              useEffect(() => setArea(box.current.rect()), []);
              return h("box", { style: { padding: "30 40" } }, h("box", { ref: box, style: { width: 200, height: 50 } }), Object.values(area).join(" "));
            });
            """);
        page.Frame();
        Assert.Equal("30 40 200 50", page.Texts);
    }

    [Theory]
    [InlineData(0)] // the very edge
    [InlineData(2)] // it rises from there
    [InlineData(98)] // and sinks from there when it is pressed
    public void What_moves_under_the_pointer_keeps_it_at_its_edges_and_takes_the_click(float height)
    {
        using var page = new TestPage("""
            mount(() => {
              const [visits, visit] = useState(0);
              const [clicks, click] = useState(0);
              const [onPointerEnter, onClick] = [() => visit(count => count + 1), () => click(count => count + 1)];
              const style = { width: 200, height: 90, transition: "quick", hovered: { shift: [0, 10] }, pressed: { shift: [0, 0] } };
              return h("box", null, h("box", { onPointerEnter, onClick, style }, "Rising"), visits + " " + clicks);
            });
            """);
        var rising = page.Renderer.Node.GetInChildren<Label>().First(label => label.Text == "Rising").Node.Parent!.Rect!;
        var edge = rising.ToScreen(new(rising.Area.Center.X, rising.Area.Bottom + height))!.Value;
        page.User.MovePointer(rising.ToScreen(rising.Area.Center)!.Value);
        page.Wait(1);
        page.User.MovePointer(edge);
        page.Wait(1);
        page.User.SetMouse(MouseButton.Left, true);
        page.Wait(1);
        page.User.SetMouse(MouseButton.Left, false);
        page.Wait(0.1);
        Assert.Equal("Rising 1 1", page.Texts);
    }
}
