namespace Corvane3.UI;

/// <summary>A tile in the grid. Turning it on with its event stores the choice; <see cref="Mark"/> only shows it.</summary>
public abstract class ChooserTile : ChooserToggle
{
    protected ChooserTile() => manuallySetNavigation = false;

    /// <summary>Shows the tile as the stored choice, and changes nothing.</summary>
    public void Mark()
    {
        SetToggleOn(callEvent: false);
        ShowDetail();
    }

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        Store();
        ShowDetail();
    }

    public override void CallHoverOnEvent()
    {
        base.CallHoverOnEvent();
        View.SetHoverText(GetButtonText());
    }

    public override void CallHoverOffEvent()
    {
        base.CallHoverOffEvent();
        View.SetHoverText("");
    }

    public override int GetButtonsCount() => View.Tiles.Count();

    public override int GetColumnsCount() => View.ColumnCount;

    public override void OnNavigationLeftBorder() => View.SelectDefaultSelectable();

    public override void OnNavigationUpBorder() => View.SelectSeat();

    public override void OnNavigationDownBorder() => View.SelectBelowTiles();

    protected abstract void ShowDetail();

    protected abstract void Store();
}
