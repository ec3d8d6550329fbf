using Corvane3.Engine.Events;

namespace Corvane3.UI;

/// <summary>Chooses the seat that is edited. The tabs form a ring.</summary>
public sealed class SeatTab : ChooserToggle
{
    public SeatTab() => toggleWhenSelected = true;

    /// <summary>One of <see cref="SeatOptions.Seats"/>.</summary>
    public string playerCode { get; set; } = "";

    public void OnLeftSelection() => Step(-1);

    public void OnRightSelection() => Step(1);

    public override void CallToggleOnEvent()
    {
        base.CallToggleOnEvent();
        View.SwitchPlayer(playerCode);
    }

    public override void OnNavigation(MoveDirection direction)
    {
        if (direction == MoveDirection.Left) Step(-1);
        else if (direction == MoveDirection.Right) Step(1);
        else if (direction == MoveDirection.Down) View.SelectPage();
    }

    private void Step(int by)
    {
        PlayClick();
        var (ring, wasOnPage) = (Node.Parent!.Children, View.IsFocusOnPage);
        var next = ring[(Node.Order + by + ring.Count) % ring.Count];
        if (selected) SelectByAxis(next);
        else next.Get<SeatTab>()!.SetToggleOn();
        if (wasOnPage && View.Tiles.Any()) View.SelectPage(); // the tile that had the focus may be gone
    }
}
