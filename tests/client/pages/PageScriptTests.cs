using Corvane3.Engine.Elements;
using Corvane3.Loop;
using Corvane3.Pages;

namespace Corvane3.Tests.Client;

public sealed class PageScriptTests
{
    [Fact]
    public void A_keyed_child_keeps_its_state_wherever_it_goes()
    {
        using var page = new TestPage("""
            let made = 0;
            function Item({ name }) {
              const [number] = useState(() => ++made);
              return h("text", null, name + number);
            }
            mount(() => {
              const names = useGlobal("names") || "abc";
              return h("box", null, h("text", null, "("), names.split("").map(name => h(Item, { key: name, name })), h(Item, { name: ")" }));
            });
            """);
        Assert.Equal("( a1 b2 c3 )4", page.Texts);
        Assert.Equal("( c3 a1 d5 )4", After(page, "cad"));
        Assert.Equal("( d5 b6 )4", After(page, "db"));
        Assert.Equal("( a7 d5 b6 )4", After(page, "adb"));
    }

    [Fact]
    public void Children_of_components_stand_where_the_component_stands()
    {
        using var page = new TestPage("""
            let grow;
            function Some() {
              const [count, setCount] = useState(1);
              grow = () => setCount(count + 1);
              return Array.from({ length: count % 4 }, (_, i) => h("text", { key: i }, i));
            }
            const button = () => h("box", { onClick: () => grow() }, h("text", null, "more"));
            mount(() => [h("text", null, "<"), h(Some), h(Some), h("text", null, ">"), h(button)]);
            """);
        Assert.Equal("< 0 0 > more", page.Texts);
        page.Click("more");
        Assert.Equal("< 0 0 1 > more", page.Texts);
        page.Click("more");
        page.Click("more");
        Assert.Equal("< 0 > more", page.Texts);
    }

    [Fact]
    public void A_changed_global_renders_its_readers_once_a_frame_and_nobody_else()
    {
        using var page = new TestPage(Counting);
        Assert.Equal("a0:1 b0:1 c:1", page.Texts);
        page.Renderer.Globals["a"] = 1;
        page.Renderer.Globals["a"] = 2;
        page.Frame();
        Assert.Equal("a2:2 b0:1 c:1", page.Texts);
        page.Renderer.Globals["a"] = 2;
        page.Frame();
        Assert.Equal("a2:2 b0:1 c:1", page.Texts);
    }

    [Fact]
    public void A_hidden_page_renders_when_it_is_next_shown()
    {
        using var page = new TestPage(Counting);
        page.Renderer.IsShown = false;
        for (var i = 1; i <= 5; i++)
        {
            page.Renderer.Globals["a"] = i;
            page.Frame();
        }
        Assert.Equal("a0:1 b0:1 c:1", page.Texts);
        page.Renderer.IsShown = true;
        page.Frame();
        Assert.Equal("a5:2 b0:1 c:1", page.Texts);
    }

    [Fact]
    public void What_takes_too_long_for_one_frame_goes_on_in_the_next()
    {
        using var page = new TestPage(Counting, start: renderer => renderer.Budget = 0);
        page.Renderer.Globals["a"] = 7;
        page.Renderer.Globals["b"] = 7;
        page.Frame();
        Assert.Equal("a7:2 b0:1 c:1", page.Texts);
        page.Frame();
        Assert.Equal("a7:2 b7:2 c:1", page.Texts);
    }

    [Fact]
    public void Timers_run_on_the_clock_of_the_game()
    {
        using var page = new TestPage("""
            mount(() => {
              const [said, say] = useState("");
              useEffect(() => {
                setTimeout(() => say(old => old + "once "), 500);
                const ticking = setInterval(() => say(old => { if (old.length > 20) clearInterval(ticking); return old + "tick "; }), 200);
              }, []);
              return h("text", null, said + ".");
            });
            """);
        page.Wait(0.45);
        Assert.Equal("tick tick .", page.Texts);
        page.Wait(5);
        Assert.Equal("tick tick once tick tick tick .", page.Texts);
    }

    [Fact]
    public void Effects_end_before_they_begin_anew_and_when_their_component_goes()
    {
        using var page = new TestPage("""
            function Guest({ name }) {
              useEffect(() => { bridge.Write("+" + name); return () => bridge.Write("-" + name); }, [name]);
              return null;
            }
            mount(() => { const name = useGlobal("name"); return h("box", null, name !== "" && h(Guest, { name: name || "a" })); });
            """, new Slate());
        foreach (var name in new[] { "b", "b", "" })
        {
            page.Renderer.Globals["name"] = name;
            page.Frame();
        }
        Assert.Equal("+a-a+b-b", ((Slate)page.Renderer.Globals["bridge"]!).Text);
    }

    [Theory]
    [InlineData("missing.thing", "test.js:6")]
    [InlineData("bridge.Fail()", "Nobody answers")]
    [InlineData("show(() => Broken)", "test.js:1")]
    [InlineData("show(() => Endless)", "Endless")]
    [InlineData("dig()", "dig")]
    public void A_failure_is_logged_with_its_place_and_the_page_goes_on(string work, string logged)
    {
        using var page = new TestPage($$"""
            function Broken() { return undefined.length; }
            function Endless() { return h(Endless); }
            function dig() { return dig() + 1; }
            mount(() => {
              const [shown, show] = useState(null);
              const fail = () => {{work}};
              const [count, setCount] = useState(0);
              return [h("box", { onClick: fail }, "fail"), h("box", { onClick: () => setCount(count + 1) }, "count"), shown && h(shown), count];
            });
            """, new Slate());
        page.Click("fail");
        LoggedErrors.Expect(logged);
        page.Click("count");
        Assert.Equal("fail count 1", page.Texts);
    }

    /// <summary>The page that gets everything ready uses all components, so it also tells whether they are sound.</summary>
    [Fact]
    public void All_components_work_on_another_thread()
    {
        var faults = new List<string>();
        using var listening = Log.Listen(line => { if (line.Text.StartsWith("warm-up", StringComparison.Ordinal)) faults.Add(line.Text); });
        PageWarmUp.Begin("main-menu").GetAwaiter().GetResult();
        Assert.Empty(faults);
    }

    [Fact]
    public void The_process_still_finds_time_zones_by_name()
    {
        Assert.SkipUnless(OperatingSystem.IsWindows() || Directory.Exists("/usr/share/zoneinfo/Asia"), "This system has no time zones.");
        using var page = new TestPage(Counting);
        Assert.Equal(TimeSpan.FromHours(9), TimeZoneInfo.FindSystemTimeZoneById("Asia/Tokyo").BaseUtcOffset);
    }

    [Fact]
    public void Nothing_but_the_public_methods_of_the_bridge_can_be_reached()
    {
        using var page = new TestPage("""
            const tries = [
              () => bridge.GetType, () => bridge.ToString(), () => bridge.Text, () => bridge.Hidden, () => System, () => importNamespace("System"),
              () => eval("1"), () => new Function("return 1")(), () => bridge.constructor.constructor("return 1")(), () => host,
            ];
            const answer = work => { try { const value = work(); return value === undefined ? "-" : typeof value; } catch (error) { return "x"; } };
            mount(() => h("text", null, tries.map(answer).join(" ") + " " + bridge.Double(21) + " " + bridge.Double("4") + " " + bridge.Say() + "!"));
            """, new Slate());
        Assert.Equal("- x - - x x x x x x 42 8 nobody!", page.Texts);
    }

    [Fact]
    public void A_list_of_thousands_has_elements_only_for_the_rows_in_sight()
    {
        using var page = new TestPage("""
            mount(() => h(List, { class: "long", count: 5000, pitch: 50, gap: 0, row: i => h("text", null, i) }));
            """);
        page.Renderer.Globals["scroll:long"] = "2000,10";
        page.Frame();
        Assert.Equal(string.Join(" ", Enumerable.Range(1998, 14)), page.Texts);
        Assert.Equal(250_000, page.Renderer.Node.GetInChildren<ScrollArea>().Single().Content!.Height);
    }

    private static string After(TestPage page, string names)
    {
        page.Renderer.Globals["names"] = names;
        page.Frame();
        return page.Texts;
    }

    private const string Counting = """
        function Reader({ name }) {
          const renders = useRef(0);
          return h("text", null, name + (useGlobal(name) || 0) + ":" + ++renders.current);
        }
        function Other() {
          const renders = useRef(0);
          return h("text", null, "c:" + ++renders.current);
        }
        mount(() => h("box", null, h(Reader, { name: "a" }), h(Reader, { name: "b" }), h(Other)));
        """;

    public sealed class Slate
    {
        internal string Text { get; private set; } = "";

        public void Write(string text) => Text += text;

        public int Double(int number) => 2 * number;

        public string Say(string who = "nobody") => who;

        public void Fail() => throw new InvalidOperationException("Nobody answers");

        internal void Hidden()
        {
        }
    }
}
