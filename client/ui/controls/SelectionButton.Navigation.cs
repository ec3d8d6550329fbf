using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Scene;

namespace Corvane3.UI;

/// <summary>Where keys and pad lead from a control: to a listener, to a neighbor that was named, or through the grid of its siblings.</summary>
public partial class SelectionButton
{
    /// <summary>The maximum number of hidden controls to skip, since they may name each other in a circle.</summary>
    private const int MaxHidden = 100;

    public virtual void OnNavigation(MoveDirection direction)
    {
        var listeners = navigationEvent.On(direction);
        if (listeners.HasListeners || nonPersistentNavigationEventAdded) listeners.Raise(this);
        else if (manuallySetNavigation) FollowNeighbors(direction);
        else GoThroughGrid(direction);
    }

    public virtual int GetColumnsCount() => 1;

    public virtual int GetButtonsCount() => Node.Parent?.Children.Count ?? 1;

    public virtual void OnNavigationLeftBorder()
    {
    }

    public virtual void OnNavigationRightBorder()
    {
    }

    public virtual void OnNavigationUpBorder()
    {
    }

    public virtual void OnNavigationDownBorder()
    {
    }

    /// <summary>Does nothing when no sibling has that place, or when it is hidden.</summary>
    public void SelectSiblingByIndex(int targetIndex)
    {
        var siblings = Node.Parent?.Children ?? [];
        for (var i = 0; i < siblings.Count; i++)
        {
            if (!siblings[i].Active || siblings[i].Get<SelectionButton>() is not { } button) continue;
            if ((button.index < 0 ? i : button.index) != targetIndex) continue;
            SelectByAxis(button.Node);
            return;
        }
    }

    /// <summary>Selects another control as a step of keys or pad.</summary>
    protected void SelectByAxis(Node target, MoveDirection? direction = null) =>
        Node.Tree?.Events.Focus.Select(target, SelectionCause.Move, direction);

    /// <summary>Selects the neighbor in a direction. Hidden ones are skipped, as long as they name another in the same direction.</summary>
    private void FollowNeighbors(MoveDirection direction)
    {
        if (Selectable is not { } control) return;
        if (findsNeighbors && control.Navigation.Mode != NavigationMode.Explicit)
        {
            control.MoveOn(direction);
            return;
        }
        var next = Named(control, direction);
        for (var steps = 0; next is { IsActive: false } && steps < MaxHidden; steps++) next = Named(next, direction);
        if (next is { IsActive: true }) SelectByAxis(next.Node, direction);
    }

    private void GoThroughGrid(MoveDirection direction)
    {
        var place = index < 0 ? Node.Order : index;
        var count = GetButtonsCount();
        var columns = Math.Max(1, GetColumnsCount());
        switch (direction)
        {
            case MoveDirection.Left when place % columns == 0: OnNavigationLeftBorder(); break;
            case MoveDirection.Left: SelectSiblingByIndex(place - 1); break;
            case MoveDirection.Up when place < columns: OnNavigationUpBorder(); break;
            case MoveDirection.Up: SelectSiblingByIndex(place - columns); break;
            case MoveDirection.Right when place + 1 >= count || place % columns == columns - 1: OnNavigationRightBorder(); break;
            case MoveDirection.Right: SelectSiblingByIndex(place + 1); break;
            case MoveDirection.Down when place >= LastLine(count, columns): OnNavigationDownBorder(); break;
            default: SelectSiblingByIndex(Math.Min(place + columns, count - 1)); break;
        }
    }

    /// <summary>Where the last line begins, which may be a short one.</summary>
    private static int LastLine(int count, int columns) => count % columns is > 0 and var rest ? count - rest : count - columns;

    private static Control? Named(Control control, MoveDirection direction) =>
        control.Navigation is { Mode: NavigationMode.Explicit } navigation && navigation.Named(direction) is { } named && named.Alive() ? named : null;
}
