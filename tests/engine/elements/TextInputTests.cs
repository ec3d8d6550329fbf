using Corvane3.Engine.Elements;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Tests.Engine.Elements;

public sealed class TextInputTests : IDisposable
{
    private readonly TestScene scene = new();
    private readonly TextInput field;
    private readonly List<string> told = [];

    public TextInputTests()
    {
        field = TestScene.Seen(scene.Top, "field", 400, 60).Add<TextInput>();
        field.Label = TestScene.Box(field.Node, "text", 400, 60).Add<Label>();
        field.Placeholder = TestScene.Box(field.Node, "hint", 400, 60).Add<Label>();
        field.Changed.Add(text => told.Add($"changed {text}"));
        field.Ended.Add(text => told.Add($"ended {text}"));
    }

    public void Dispose() => scene.Dispose();

    [Fact]
    public void Typing_belongs_to_the_field_until_the_user_goes_elsewhere()
    {
        scene.Type("lost");
        scene.Click(0, 0);
        scene.Type("ab");
        Assert.True(scene.Tree.Events.WasEditing);
        Assert.False(field.Placeholder!.Enabled);
        scene.Click(0, 250);
        Assert.Equal(["changed ab", "ended ab"], told);
        field.Text = "c";
        Assert.Equal("changed c", told[^1]);
    }

    [Fact]
    public void The_next_words_to_search_for_take_the_place_of_the_last()
    {
        field.Kind = TextKind.Search;
        field.Text = "WWW WWW";
        scene.Click(-190, 0);
        Assert.Equal("WWW WWW", field.Selected);
        scene.Frame(1);
        scene.Click(-190, 0); // places the caret
        Assert.Equal("", field.Selected);
        scene.Click(0, 250);
        scene.Point(199, 0);
        scene.Mouse(true);
        scene.Point(150, 0);
        scene.Point(-200, 0);
        scene.Mouse(false);
        Assert.Equal("WWW WWW", field.Selected);
        scene.Press(Key.Right);
        scene.Type("!");
        Assert.Equal("WWW WWW!", field.Text);
        scene.Click(0, 250);
        scene.Click(-190, 0);
        scene.Type("x");
        Assert.Equal("x", field.Text);
    }

    [Fact]
    public void The_caret_moves_selects_and_deletes_whole_letters_and_words()
    {
        field.Edit();
        scene.Type("one two 👩‍👧e\u0301");
        scene.Press(Key.Backspace);
        scene.Press(Key.Backspace);
        Assert.Equal("one two ", field.Text);
        scene.Press(Key.Left, Key.Control);
        scene.Press(Key.Left, Key.Control, Key.Shift);
        Assert.Equal("one ", field.Selected);
        scene.Press(Key.X, Key.Control);
        scene.Press(Key.End);
        scene.Press(Key.V, Key.Control);
        Assert.Equal("two one ", field.Text);
        scene.Press(Key.A, Key.Control);
        scene.Type("x");
        Assert.Equal("x", field.Text);
        scene.Press(Key.A, Key.Control, Key.Alt); // AltGr on Windows
        scene.Type("ą");
        Assert.Equal("xą", field.Text);
        scene.Press(Key.Home, Key.Shift);
        field.Text = "";
        scene.Type("y");
        Assert.Equal("y", field.Text);
    }

    [Theory]
    [InlineData(0, -10, "one")] // beside the text
    [InlineData(3, -2, "one")] // on the second half of its last letter
    [InlineData(4, 2, "two")]
    public void A_double_click_selects_the_word_under_it(int letter, float aside, string expected)
    {
        field.Text = "one two";
        field.Label!.Rect!.Width = 360;
        var x = field.Label.Layout.CaretAt(letter).X - 180 + aside;
        scene.Click(x, 0);
        scene.Click(x, 0);
        Assert.Equal(expected, field.Selected);
    }

    [Theory]
    [InlineData(TextKind.Integer, "-12a-3.4", "-1234")]
    [InlineData(TextKind.Decimal, "1.5.2", "1.52")]
    [InlineData(TextKind.Alphanumeric, "a b-3", "ab3")]
    [InlineData(TextKind.Any, "one\ntwo", "onetwo")]
    public void A_field_takes_only_its_kind_of_text(TextKind kind, string typed, string expected)
    {
        field.Kind = kind;
        field.Edit();
        scene.Type(typed);
        Assert.Equal(expected, field.Text);
    }

    [Fact]
    public void Limit_and_validator_count_for_pasted_text_too()
    {
        field.Limit = 3;
        field.Validator = (_, _, added) => added == '/' ? '\0' : char.ToUpperInvariant(added);
        scene.Tree.Events.Clipboard.Text = "a/bcd";
        field.Edit();
        scene.Press(Key.V, Key.Control);
        Assert.Equal("ABC", field.Text);
    }

    [Fact]
    public void Of_a_book_on_the_clipboard_a_field_takes_the_beginning()
    {
        scene.Tree.Events.Clipboard.Text = new string('a', 1_000_000);
        field.Edit();
        scene.Press(Key.V, Key.Control);
        Assert.InRange(field.Text.Length, 1_000, 50_000);
    }

    [Fact]
    public void The_caret_stays_in_its_place_when_a_letter_is_taken_out_again()
    {
        field.Changed.Add(text => field.Text = text.Replace(":", ""));
        field.Edit();
        scene.Type("ab");
        scene.Press(Key.Left);
        scene.Type(":");
        scene.Type("c");
        Assert.Equal("acb", field.Text);
    }

    [Fact]
    public void No_sign_is_cut_in_two_by_the_limit()
    {
        field.Limit = 4;
        field.Edit();
        scene.Type("abc😀");
        Assert.Equal("abc", field.Text);
        scene.Press(Key.Backspace);
        scene.Type("😀");
        Assert.Equal("ab😀", field.Text);
    }

    [Fact]
    public void A_password_is_neither_shown_nor_copied()
    {
        field.Kind = TextKind.Password;
        field.Edit();
        scene.Type("secret");
        scene.Press(Key.A, Key.Control);
        scene.Press(Key.C, Key.Control);
        Assert.Equal(("secret", "••••••", ""), (field.Text, field.Label!.Text, scene.Tree.Events.Clipboard.Text));
    }

    [Fact]
    public void Tab_goes_through_the_fields_of_a_form_and_round()
    {
        var next = TestScene.Seen(scene.Top, "next", 400, 60, y: -100).Add<TextInput>();
        TestScene.Seen(scene.Top, "off", 400, 60, y: -200).Add<TextInput>().Interactable = false;
        field.Edit();
        foreach (var word in (string[])["a", "b", "c"])
        {
            scene.Type(word);
            scene.Press(Key.Tab);
        }
        scene.Press(Key.Tab, Key.Shift);
        scene.Type("d");
        Assert.Equal(("d", "b"), (field.Text, next.Text));
    }

    [Theory]
    [InlineData(false, "old")]
    [InlineData(true, "new")]
    public void Escape_brings_the_old_text_back_and_is_no_back_press(bool isSaved, string expected)
    {
        field.Text = "old";
        field.Edit();
        scene.Type("new");
        if (isSaved) field.Keep();
        scene.Type("er");
        scene.User.SetKey(Key.Escape, true);
        scene.Frame();
        Assert.Equal((expected, false), (field.Text, field.IsEditing));
        Assert.False(scene.Tree.Events.Back.IsOpen);
    }

    [Fact]
    public void What_an_input_method_composes_is_shown_but_not_yet_taken()
    {
        field.Edit();
        scene.User.Compose("にほ");
        scene.Frame();
        Assert.Equal(("", "にほ"), (field.Text, field.Label!.Text));
        scene.User.Compose("");
        scene.User.Type("日本");
        scene.Frame();
        Assert.Equal(("日本", "日本"), (field.Text, field.Label.Text));

        field.SelectAll();
        scene.User.Compose("きょ");
        scene.Frame();
        Assert.Equal(("日本", "きょ"), (field.Text, field.Label.Text));
        scene.User.Compose(""); // given up
        scene.Frame();
        Assert.Equal("日本", field.Label.Text);
    }

    [Fact]
    public void A_line_that_is_longer_than_the_field_keeps_its_caret_inside_and_is_read_from_its_beginning()
    {
        scene.Click(0, 0);
        scene.Type(new string('W', 60));
        Assert.InRange(CaretX(), -200, 200);
        scene.Press(Key.Home);
        Assert.InRange(CaretX(), -200, 200);
        scene.Press(Key.End);
        Assert.NotEqual(-200, TextX());
        scene.Click(0, 250);
        Assert.Equal(-200, TextX());

        float TextX() => field.Label!.Rect!.Area.X + field.Label.Rect.Position.X;
        float CaretX() => scene.Top.GetInChildren<CaretMark>().Single().Caret!.Value.X + TextX();
    }

    [Fact]
    public void Markup_is_shown_as_typed()
    {
        field.Edit();
        scene.Type("<b>me</b>");
        Assert.Equal("<b>me</b>", field.Label!.Layout.Text);
    }
}
