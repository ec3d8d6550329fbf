using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Engine.Views;
using Corvane3.Loop;

namespace Corvane3.Tests.Engine.Views;

public sealed class ViewFileTests
{
    private const string Row = """
        <node name="Row">
          <param name="text" is="none"/>
          <node label="Text" class="Label" text="{text}"/>
          <node name="Inside" slot="true"/>
        </node>
        """;

    [Fact]
    public void Labels_stay_in_the_file_that_gives_them()
    {
        using var views = new TestViews(("pieces/row", Row), ("screen", """
            <node class="Probe">
              <row label="First" text="one"><node label="Guest"/></row>
              <row label="First"/>
              <node label="Settings" scope="true"><node label="Port"/></node>
            </node>
            """));
        var probe = views.Make("screen").Get<Probe>()!;
        Assert.Equal("one", probe.GetNestedElement<Label>("First/Text")!.Text);
        Assert.Equal("Inside", probe.GetElement("Guest")!.Parent!.Name);
        Assert.NotNull(probe.GetNestedElement("Settings/Port"));
        Assert.Null(probe.GetElement("Text"));
        Assert.Null(probe.GetElement("Port"));
        Assert.Equal(4, probe.GetElementsCount());
    }

    [Fact]
    public void References_lead_to_the_nearest_node_and_calls_to_the_nearest_method_above()
    {
        using var views = new TestViews(("pieces/bar", """
            <node><Slider handle="Handle" max="10"/><node name="Handle"/></node>
            """), ("screen", """
            <node class="Probe" title="Title" rows="A, B">
              <bar name="A" changed="Set"/>
              <bar name="B"><Button clicked="Open(3); Close"/></bar>
              <node name="Title" class="Label"/>
            </node>
            """));
        var root = views.Make("screen");
        var probe = root.Get<Probe>()!;
        var (a, b) = (root.Children[0], root.Children[1]);
        Assert.Equal(("Title", a, b), (probe.Title!.Node.Name, probe.Rows[0], probe.Rows[1]));
        Assert.Same(b.Children[0].Rect, b.Get<Slider>()!.Handle);
        a.Get<Slider>()!.Value = 4;
        b.Get<Button>()!.Press();
        Assert.Equal(["set 4", "open 3", "close"], probe.Heard);

        // A clone calls its own root.
        var twin = root.Clone(views.Scene.Top);
        twin.Children[1].Get<Button>()!.Press();
        Assert.Equal(["open 3", "close"], twin.Get<Probe>()!.Heard);
        Assert.Equal(3, probe.Heard.Count);
    }

    [Fact]
    public void Neighbors_and_colors_of_a_control_are_its_own()
    {
        using var views = new TestViews(("screen", """
            <node><node name="A" class="Button" down="B" colors.pressed="$brass"/><node name="B" class="Button" up="A" down="A"/></node>
            """));
        var root = views.Make("screen");
        var (a, b) = (root.Find("A")!.Get<Button>(), root.Find("B")!.Get<Button>());
        Assert.Equal((b, a, null), (a!.Neighbor(MoveDirection.Down), b!.Neighbor(MoveDirection.Up), a.Neighbor(MoveDirection.Up)));
        Assert.Equal((Rgba.Parse("#D8B26A"), new ControlColors().Pressed), (a.Colors.Pressed, b.Colors.Pressed));
    }

    [Fact]
    public void Both_layouts_are_applied_live_to_hidden_nodes_and_to_clones_too()
    {
        using var views = new TestViews(("screen", """
            <node at="top left" size="100 40" size.mobile="200 80" position="8 0">
              <node name="Hidden" active="false" class="Label" fontSize="20" fontSize.mobile="30"/>
              <node name="Mouse" active.mobile="false" scale.mobile="1.5"/>
            </node>
            """));
        var root = views.Make("screen");
        var hidden = root.Find("Hidden")!;
        views.Scene.Tree.SetLayout(mobile: true);
        Assert.Equal((new Vector2(200, 80), 30, false), (root.Rect!.Size, hidden.Get<Label>()!.FontSize, root.Find("Mouse")!.Active));
        Assert.Equal(30, views.Make("screen").Find("Hidden")!.Get<Label>()!.FontSize);
        var mouse = root.Find("Mouse")!.Transform;
        Assert.Equal(new Vector3(1.5f), mouse.Scale);
        var twin = hidden.Clone(views.Scene.Top);
        views.Scene.Tree.SetLayout(mobile: false);
        Assert.Equal((new Vector2(100, 40), 20, 20), (root.Rect.Size, hidden.Get<Label>()!.FontSize, twin.Get<Label>()!.FontSize));
        Assert.Equal((new Vector2(8, 0), Vector3.One), (root.Rect.AnchoredPosition, mouse.Scale));
    }

    [Fact]
    public void Texts_are_translated_again_unless_code_has_set_them()
    {
        using var views = new TestViews(("screen", """
            <node><node name="A" class="Label" text="Deck"/><node name="B" class="Label" text="Deck"/></node>
            """));
        views.Library.Texts.Translator = text => text == "Deck" ? "卡组" : text;
        var root = views.Make("screen");
        var (a, b) = (root.Find("A")!.Get<Label>()!, root.Find("B")!.Get<Label>()!);
        Assert.Equal("卡组", a.Text);
        b.Text = "Dorrel";
        views.Library.Texts.Translator = null;
        ViewLibrary.Retranslate(views.Scene.Tree);
        Assert.Equal(("Deck", "Dorrel"), (a.Text, b.Text));
    }

    [Fact]
    public void Repeats_formulas_theme_and_overrides_are_worked_out()
    {
        using var views = new TestViews(("pieces/row", Row), ("screen", """
            <node class="Probe">
              <repeat for="n" in="9..10">
                <row label="Card{n:00}" text="{n}" position="{n * 60 - 500} $gap">
                  <set of="Text" tint="$brass 50%" fontSize="{(n + 1) * 2}"/>
                </row>
              </repeat>
              <node if="{missing}" label="Never"/>
            </node>
            """.Replace("{missing}", "")));
        var probe = views.Make("screen").Get<Probe>()!;
        var text = probe.GetNestedElement<Label>("Card10/Text")!;
        Assert.Equal(("10", 22, Rgba.Parse("#D8B26A").WithAlpha(0.5f)), (text.Text, text.FontSize, text.Tint));
        Assert.Equal(new Vector2(40, 12), probe.GetElement("Card09")!.Rect!.AnchoredPosition);
        Assert.Null(probe.GetElement("Never"));
    }

    [Fact]
    public void A_name_pattern_serves_many_addresses_and_an_exact_file_goes_first()
    {
        using var views = new TestViews(("mats/mat_{code}", """<node name="Mat {code}"/>"""), ("mats/mat_1", """<node name="The first"/>"""));
        Assert.Equal("Mat 0042", views.Make("mats/mat_0042").Name);
        Assert.Equal("The first", views.Make("mats/mat_1").Name);
        Assert.False(views.Library.Has("mats/other"));
        Assert.False(views.Library.Has("../theme"));
    }

    [Fact]
    public void What_name_patterns_served_is_let_go_on_demand()
    {
        using var views = new TestViews(("mats/mat_{code}", "<node/>"), ("mats/mat_1", "<node/>"));
        var (served, exact) = (views.Library.Template("mats/mat_2"), views.Library.Template("mats/mat_1"));
        Assert.Same(served, views.Library.Template("mats/mat_2"));
        views.Library.ForgetPatterns();
        Assert.NotSame(served, views.Library.Template("mats/mat_2"));
        Assert.Same(exact, views.Library.Template("mats/mat_1"));
    }

    [Fact]
    public void Each_name_in_a_table_is_a_view_made_by_its_maker()
    {
        using var views = new TestViews(
            ("makers/ring", """<node><param name="kind" is="plain"/><node name="{kind}"/></node>"""),
            ("fx/all.table", """<table makers="makers/"><ring for="a b" kind="gold"/><ring for="c" active="false"/><nothing for="d"/></table>"""));
        Assert.Equal(["fx/a", "fx/b", "fx/c", "fx/d"], views.Library.Addresses.Where(address => address.StartsWith("fx/", StringComparison.Ordinal)));
        Assert.Equal("gold", views.Make("fx/b").Children[0].Name);
        Assert.Equal(("plain", false), (views.Make("fx/c").Children[0].Name, views.Make("fx/c").Active));
        Assert.Contains("fx/all.table.xml", Assert.Throws<ViewException>(() => views.Make("fx/d")).Message);
    }

    [Fact]
    public void A_name_with_two_rows_is_an_error()
    {
        using var views = new TestViews(("one.table", """<table><row for="a"/></table>"""), ("two.table", """<table><row for="a"/></table>"""));
        Assert.Contains("already has a row", Assert.Throws<ViewException>(() => views.Library.Has("a")).Message);
    }

    [Fact]
    public void A_file_that_changed_is_read_anew()
    {
        using var views = new TestViews(("pieces/row", """<node name="Old"/>"""), ("screen", "<node><row/></node>"));
        Assert.Equal("Old", views.Make("screen").Children[0].Name);
        views.Write("pieces/row", """<node name="New"/>""");
        File.SetLastWriteTimeUtc(views.PathOf("pieces/row"), DateTime.UtcNow.AddMinutes(1));
        Assert.Equal("New", views.Make("screen").Children[0].Name);
    }

    [Theory]
    [InlineData("""<node><Buton/></node>""", "screen.xml:1: there is no class Buton")]
    [InlineData("<node>\n<Button color=\"red\"/></node>", "screen.xml:2: Button has no field color")]
    [InlineData("<node class=\"Label\"\n tint=\"red\"/>", "screen.xml:2: Tint takes Rgba, not \"red\"")]
    [InlineData("""<node at="nowhere"/>""", "screen.xml:1: \"nowhere\" is no side")]
    [InlineData("""<node class="Label" tint="$silver"/>""", "screen.xml:1: the theme has no silver")]
    [InlineData("""<node text="{n}"/>""", "screen.xml:1: there is no n")]
    [InlineData("""<node><buton/></node>""", "screen.xml:1: there is no view pieces/buton")]
    [InlineData("""<node class="Probe Button" clicked="Save"/>""", "screen.xml:1: nobody from here upwards has a public method Save")]
    [InlineData("""<node class="Probe Button" clicked="Set"/>""", "screen.xml:1: Set wants Single, and the event has Button")]
    [InlineData("""<node class="Probe" title="Headline"/>""", "screen.xml:1: there is no node Headline")]
    [InlineData("""<node class="Probe" title="Box"><node name="Box"/></node>""", "screen.xml:1: Box is no Label")]
    [InlineData("""<node><screen/></node>""", "screen.xml:1: there is no view pieces/screen")]
    [InlineData("""<node><include view="screen"/></node>""", "screen.xml:1: screen is used within itself")]
    [InlineData("<node>\n</nod>", "screen.xml:2: ")]
    public void A_mistake_is_named_with_file_and_line(string text, string expected)
    {
        using var views = new TestViews(("screen", text));
        Assert.StartsWith(expected, Assert.Throws<ViewException>(() => views.Make("screen")).Message);
    }

    [Fact]
    public void A_foreign_template_leaves_out_what_nobody_knows()
    {
        using var views = new TestViews();
        var template = new NodeTemplate("Pack", new Origin("some.pack"));
        var label = new PartRecord("Corvane3.Engine.Elements.Label");
        label.Set("Text", "hello");
        label.Set("m_Unheard", 3);
        template.Parts.AddRange([label, new PartRecord("Mystery")]);
        var lines = new List<string>();
        using (Log.Listen(line => lines.Add(line.Text)))
        {
            var node = views.Library.Builder.Build(template, views.Scene.Top, isForeign: true);
            Assert.Equal(("hello", "Mystery"), (node.Get<Label>()!.Text, node.Get<UnknownPart>()!.Record!.Class));
        }
        Assert.Single(lines, line => line.Contains("Mystery"));
        Assert.Single(lines, line => line.Contains("m_Unheard"));
    }
}
