using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI.Popup;

/// <summary>Lets the user choose one of several entries.</summary>
public sealed class PopupSelection : Popup
{
    private static readonly RowSizes Desktop = new(748, 72, 30, 16), Mobile = new(940, 98, 47, 20);
    private SuperScrollView? list;

    /// <summary>If set, replaces the choices in <see cref="Popup.args"/>.</summary>
    public IReadOnlyList<Choice>? choices { get; set; }

    /// <summary>The entry where keys and pad begin.</summary>
    public int start { get; set; }

    public SelectionToggle_PopupSelectionItem? lastSelectedItem { get; set; }

    /// <summary>Runs while the chosen entry is selected.</summary>
    public Action? decideAction { get; set; }

    /// <summary>Receives the index of the chosen entry.</summary>
    public Action<int>? chosenAction { get; set; }

    public override void InitializeSelections()
    {
        base.InitializeSelections();
        var message = args.ElementAtOrDefault(1) ?? "";
        SetText("MessageText", message);
        if (Manager!.GetElement("MessageArea") is { } area) area.Active = message.Length > 0;
        choices ??= [.. args.Skip(2).Select(Choice.Parse)];
        var sizes = PropertyOverrider.NeedMobileLayout() ? Mobile : Desktop;
        if (Manager.GetElement<LayoutElement>("EntryButtonsScrollView") is { } element) element.PreferredHeight = sizes.HeightOf(choices.Count);
        PrintRows(sizes).Forget();
    }

    public void OnClick(SelectionToggle_PopupSelectionItem row) => Answer(() =>
    {
        row.Selectable?.Select();
        decideAction?.Invoke();
        chosenAction?.Invoke(row.index);
        Hide();
    });

    public override void SelectLastSelected()
    {
        if (lastSelectedItem is { IsActive: true }) lastSelectedItem.Chosen?.Select();
        else list?.EnsureIndexVisible(start)?.Get<Control>()?.Select();
    }

    /// <summary>Selects the last selected entry as keys or pad would, with the navigation sound.</summary>
    [Contract] public void SelectLastItem()
    {
        UserInput.NextSelectionIsAxis = true;
        SelectLastSelected();
    }

    private async Task PrintRows(RowSizes sizes)
    {
        var row = await Program.instance.Views.MakeAsync("Popup/PopupSelectionItem.prefab");
        if (!this.Alive() || IsClosing)
        {
            row.Destroy();
            return;
        }
        Rect!.LayoutNow();
        list = new SuperScrollView(1, sizes.Width, sizes.Height + sizes.Spacing, sizes.Top, sizes.Top - sizes.Spacing,
            row, Fill, Manager!.GetElement<ScrollArea>("EntryButtonsScrollView")!);
        list.Print([.. choices!.Select(choice => new[] { choice.Color, choice.Text })]);
        list.EnsureIndexVisible(start);
        if (UserInput.NeedDefaultSelect()) SelectLastSelected();
    }

    private void Fill(string[] entry, Node row)
    {
        var item = row.Get<SelectionToggle_PopupSelectionItem>()!;
        (item.color, item.selection) = (entry[0], entry[1]);
        item.clickAction = OnClick;
        item.manager = this;
        item.Refresh();
    }

    /// <summary>The row metrics of one layout. The list scrolls beyond its maximum height.</summary>
    private readonly record struct RowSizes(float Width, float Height, float Top, float Spacing)
    {
        private const float MaxHeight = 680;

        public float HeightOf(int rows) => MathF.Min(MaxHeight, (Height + Spacing) * rows + 2 * Top - Spacing);
    }
}
