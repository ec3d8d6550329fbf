using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>What the views of the two viewers share: a searchable list at the left edge, and one button beside it.</summary>
public abstract class ViewerListUI : ServantUI
{
    private const int ExtraRows = 4, Padding = 6;

    private SuperScrollView? superScrollView;

    public TextInput Input => Manager!.GetElement<TextInput>("InputField")!;

    /// <summary>The row that had the focus last, else the first, brought into sight.</summary>
    public ViewerRow? LastRow => superScrollView?.EnsureIndexVisible(Math.Max(0, superScrollView.selected))?.Get<ViewerRow>();

    /// <summary>The button that Right leads to from a row.</summary>
    protected abstract string ButtonLabel { get; }

    private static (float Width, float Height) RowSize => PropertyOverrider.NeedMobileLayout() ? (620, 80) : (500, 56);

    /// <summary>Lists what the search text finds; the empty text finds everything.</summary>
    public void Print(string search)
    {
        superScrollView ??= new SuperScrollView(1, RowSize.Width, RowSize.Height, Padding, 0, Manager!.GetElement("RowTemplate")!,
            ItemOnListRefresh, Manager.GetElement<ScrollArea>("ScrollRect")!, ExtraRows);
        superScrollView.selected = -1;
        superScrollView.Print([.. Find(search).Select(row => new[] { $"{row.Code}", row.Name })]);
        Manager!.GetElement("TextEmpty")!.Active = superScrollView.items.Count == 0;
    }

    public void FocusOnInputField() => Input.Edit();

    public override void SelectDefaultSelectable()
    {
        if (LastRow is { } row) row.Selectable!.Select();
        else Input.Select(SelectionCause.Move); // else it would be edited
    }

    public override void ShowEvent()
    {
        base.ShowEvent();
        parentServant!.lastSelectable = null; // arrow keys begin in the list, whatever was pressed last time
        Input.SetText("", tells: false);
        Print("");
        LastRow?.SetToggleOn();
    }

    public override void LayoutEvent() => superScrollView?.SetItemSize(RowSize.Width, RowSize.Height);

    internal void SelectButton() => Manager!.GetElement<Control>(ButtonLabel)!.Select();

    internal virtual void Remember(ViewerRow row) => superScrollView!.selected = row.index;

    /// <summary>Opens the item of a row that was clicked or submitted.</summary>
    internal abstract void Open(int code);

    protected static bool Matches(string name, string search) => name.Contains(search, StringComparison.OrdinalIgnoreCase);

    protected abstract IEnumerable<(int Code, string Name)> Find(string search);

    /// <summary>Whether a row's text is dimmed.</summary>
    protected virtual bool IsCustom(int code) => false;

    private void ItemOnListRefresh(string[] data, Node node)
    {
        var row = node.Get<ViewerRow>()!;
        row.code = Items.NumberOf(data[0]);
        row.SetButtonText(data[1]);
        row.SetButtonTextColor(Node.Theme.Color(IsCustom(row.code) ? "cardInactive" : "ivory"));
    }
}
