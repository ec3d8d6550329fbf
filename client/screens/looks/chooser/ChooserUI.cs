using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// What the appearance and the character screen share: page tabs, seat tabs, and a grid of tiles of which one is chosen. A page's tiles
/// are built when it is first shown, and kept until the view has hidden.
/// </summary>
public abstract class ChooserUI : ServantUI
{
    private readonly Dictionary<string, List<ChooserTile>> pools = [];
    private readonly List<Task> loads = [];

    public override bool IsLoadingPictures => loads.Exists(load => !load.IsCompleted);

    public ScrollArea ScrollRect => Manager!.GetElement<ScrollArea>("ScrollRect")!;

    public int ColumnCount => ScrollRect.Content!.Node.Get<Grid>()!.Size().Columns;

    /// <summary>The tiles of the page that is shown.</summary>
    public IEnumerable<ChooserTile> Tiles => ScrollRect.Content!.Node.GetInChildren<ChooserTile>().Where(tile => tile.Node.Active);

    public bool IsFocusOnPage => Node.Tree!.Events.Focus.Selected?.IsInside(Part("Pages")) == true;

    protected SeatTab FirstSeat => Manager!.GetElement<SeatTab>("TogglePlayer0")!;

    protected Node SeatRow => FirstSeat.Node.Parent!;

    protected IEnumerable<PageTab> Tabs => Part("Tabs").GetInChildren<PageTab>(inactive: true);

    private SeatTab CurrentSeat => SeatRow.GetInChildren<SeatTab>(inactive: true).FirstOrDefault(seat => seat.isOn) ?? FirstSeat;

    /// <summary>Shows the page of a tab.</summary>
    public abstract void ShowPage(string page);

    /// <summary>Makes one of <see cref="SeatOptions.Seats"/> the seat that is edited.</summary>
    public abstract void SwitchPlayer(string seat);

    public bool CanSwitchPlayer() => SeatRow.Active;

    public void OnPlayerLeft()
    {
        if (CanSwitchPlayer()) CurrentSeat.OnLeftSelection();
    }

    public void OnPlayerRight()
    {
        if (CanSwitchPlayer()) CurrentSeat.OnRightSelection();
    }

    public void SetHoverText(string text) => Manager!.GetElement<Label>("TextHover")!.Text = text;

    /// <summary>Selects the tab of the page that is shown.</summary>
    public override void SelectDefaultSelectable() => MoveFocusTo(Tabs.FirstOrDefault(tab => tab.isOn)?.Selectable);

    public void SelectPage() => MoveFocusTo(GetCurrentContentItem());

    public void SelectSeat()
    {
        if (CanSwitchPlayer()) MoveFocusTo(CurrentSeat.Selectable);
    }

    /// <summary>Called when keys or pad leave the grid at its lower edge.</summary>
    public virtual void SelectBelowTiles()
    {
    }

    /// <summary>The control that takes the focus when the page is entered.</summary>
    public virtual Control? GetCurrentContentItem() => (Tiles.FirstOrDefault(tile => tile.isOn) ?? Tiles.FirstOrDefault())?.Selectable;

    public override void AfterHideEvent()
    {
        base.AfterHideEvent();
        foreach (var tile in pools.Values.SelectMany(pool => pool)) tile.Node.Destroy();
        pools.Clear();
        Config.Save();
    }

    /// <summary>Lets a picture load in the background.</summary>
    internal void Track(Task load)
    {
        loads.RemoveAll(earlier => earlier.IsCompleted);
        loads.Add(load);
        load.Forget();
    }

    protected static void MoveFocusTo(Control? control)
    {
        if (control is not { IsActive: true } || control.Node.Tree!.Events.Focus.Selected == control.Node) return;
        UserInput.NextSelectionIsAxis = true;
        control.Select(SelectionCause.Move);
    }

    protected Node Part(string label) => Manager!.GetElement(label)!;

    /// <summary>Shows a page's tiles in place of all others, none of them on.</summary>
    /// <param name="build">Makes the tiles of a page that has none yet.</param>
    protected List<T> ShowTiles<T>(string page, Func<IEnumerable<T>> build) where T : ChooserTile
    {
        if (!pools.TryGetValue(page, out var shown))
        {
            pools[page] = shown = [.. build()];
            foreach (var (index, tile) in shown.Index()) tile.index = index;
        }
        foreach (var pool in pools.Values)
        {
            foreach (var tile in pool) tile.Node.Active = pool == shown;
        }
        foreach (var tile in shown) tile.SetToggleOff(callEvent: false);
        SetHoverText("");
        return [.. shown.Cast<T>()];
    }

    protected T AddTile<T>(string template) where T : ChooserTile
    {
        var tile = Part(template).Clone(ScrollRect.Content!.Node);
        tile.Active = true;
        return tile.Get<T>()!;
    }
}
