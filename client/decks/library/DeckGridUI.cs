using System.Globalization;
using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>A screen view with a counted grid of deck tiles, cloned from its part "Template".</summary>
public abstract class DeckGridUI : ServantUI
{
    public const string LABEL_SR = "ScrollRect";
    public const string LABEL_TXT_DECKNUMVALUE = "TextDeckNumValue";

    private const float TopPadding = 10, BottomPadding = 10;
    private SuperScrollView? grid;

    /// <summary>The size of a tile with its gap.</summary>
    public Vector2 Cell { get; set; }

    public ScrollArea ScrollRect => Part<ScrollArea>(LABEL_SR);

    public Label TextDeckNumValue => Part<Label>(LABEL_TXT_DECKNUMVALUE);

    public SuperScrollView superScrollView =>
        grid ??= new SuperScrollView(-1, Cell.X, Cell.Y, TopPadding, BottomPadding, Manager!.GetElement("Template")!, ItemOnListRefresh, ScrollRect);

    /// <summary>Fills a tile from its row.</summary>
    public abstract void ItemOnListRefresh(string[] task, Node item);

    public override void LayoutEvent() => grid?.SetItemSize(Cell.X, Cell.Y);

    public override void AfterHideEvent() => grid?.Clear();

    protected static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    protected static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    protected T Part<T>(string label) where T : class => Manager!.GetElement<T>(label)!;

    /// <summary>Shows a sentence in the middle of the grid; an empty one hides it.</summary>
    protected void ShowNote(string note) => Part<Label>("TextNote").Text = note;

    protected void PrintRows(IReadOnlyList<string[]> rows)
    {
        Rect!.LayoutNow();
        superScrollView.Clear();
        LayoutEvent(); // a hidden view gets the values of another layout only when it is shown
        superScrollView.Print(rows);
    }
}
