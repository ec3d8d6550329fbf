/*
 * Shows a long list of made-up rows in a scroll view, which is built at the first showing and
 * printed again at each one. The view hands row words and a node to Fill, whose click handler
 * passes the row's name to Choose.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

public sealed class ToolkitRowsUI : ServantUI
{
    private const int Count = 10_000;
    private SuperScrollView? list;

    private static float RowHeight => PropertyOverrider.NeedMobileLayout() ? 108 : 84;

    public void Choose(string row) => Manager!.GetElement<Label>("Chosen")!.Text = row;

    public override void SelectDefaultSelectable() => list?.GetItemByIndex(0)?.Selectable?.Select();

    public override void LayoutEvent() => list?.SetItemSize(1200, RowHeight);

    public override void ShowEvent()
    {
        list ??= new SuperScrollView(1, 1200, RowHeight, 8, 8, Program.instance.Library.Make("lab/toolkit/row"),
            Fill, Manager!.GetElement<ScrollArea>("List")!);
        // Row 27 gets 27 * 37 % 997 = 2 paces, so the notes jump about while the names count up.
        list.Print([.. Enumerable.Range(1, Count).Select(n => new[] { $"Stone {n}", $"{n * 37 % 997} paces" })]);
    }

    public void ChangeLayout() => Program.instance.servants.OfType<ToolkitMenu>().First().GetUI<ToolkitMenuUI>()!.ChangeLayout();

    private void Fill(string[] words, Node node)
    {
        var row = node.Get<SelectionToggle_ScrollRectItem>()!;
        row.SetButtonText(words[0]);
        row.GetElement<Label>("Note")!.Text = words[1];
        row.SetClickEvent(() => Choose(words[0]));
        // Fill can run before the list field is assigned, hence the zero.
        Manager!.GetElement<Label>("Objects")!.Text = $"{list?.gameObjects.Count ?? 0} rows exist";
    }
}
